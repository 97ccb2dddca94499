/*
 * Adds one text plate for each unlocked feature, loaded through LevelUpCells; a null config adds
 * none.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The features that a level-up unlocks.</summary>
public sealed class UILevelUpUnlocksView : UIComponentBase
{
    /// <param name="names">Already translated.</param>
    public sealed class Config(IEnumerable<string> names)
    {
        /// <summary>
        /// A copy, so later changes to the caller's collection don't reach the plates.
        /// </summary>
        public List<string> UnlockedFeatures { get; } = [.. names];
    }

    public const string UNLOCKED_LOCALIZATION_KEY = "ID_LEVEL_UP_POPUP_FEATURE_UNLOCKED";

    [Stored] private SceneObject _Content = null!;

    public void Initialize(Config? config)
    {
        foreach (string name in config?.UnlockedFeatures ?? [])
            LevelUpCells.Add<Image>(Const.CHARACTER_UNLOCK_TEXT_PREFAB, _Content, plate => plate.GetInChildren<Label>()!.Text = LocalizeText(UNLOCKED_LOCALIZATION_KEY, name));
    }
}

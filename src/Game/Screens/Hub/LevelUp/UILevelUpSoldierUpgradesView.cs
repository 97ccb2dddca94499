/*
 * Wraps a ComparisonRows with two rows, evolution and level. Initialize adds the rows, and the
 * owner then runs AnimateWidgetsInRoutine to bring them in; Skip and IsPlaying pass straight to
 * the same rows.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>How the castle's soldiers have grown with the player's level.</summary>
public sealed class UILevelUpSoldierUpgradesView : Component, ISkippable
{
    public sealed record Config(int oldSoldierEvolutionLevel, int newSoldierEvolutionLevel, int oldSoldierLevel, int newSoldierLevel);

    public const string SoldierLevelLabelLocalizationKey = "ID_LEVEL_UP_POPUP_SOLDIER_LEVEL";
    public const string SoldierEvolutionLabelLocalizationKey = "ID_LEVEL_UP_POPUP_SOLDIER_EVO";

    [Stored] private SceneObject _Content = null!;

    private readonly ComparisonRows rows = new();

    public string SkipId => Object.Name;

    public void Initialize(Config config)
    {
        // Rows are added and not replaced, so one view expects one call. A repeated call is
        // logged, and its rows join the earlier ones.
        if (rows.Count > 0)
            Log.Error("Hey! We already have some! Weird");

        rows.Add(_Content, config.oldSoldierEvolutionLevel, config.newSoldierEvolutionLevel, SoldierEvolutionLabelLocalizationKey);
        rows.Add(_Content, config.oldSoldierLevel, config.newSoldierLevel, SoldierLevelLabelLocalizationKey);
    }

    public IEnumerator<Wait> AnimateWidgetsInRoutine() => rows.AnimateIn();

    public bool IsPlaying() => rows.IsPlaying;

    public void Skip() => rows.Skip();
}

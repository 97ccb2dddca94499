/*
 * Runs the rename popup for one hero: Init shows the hero's card and sets up the text field with
 * the limits from the game constants. Rename puts the new name on the hero at once and then asks
 * the server. Success notifies the opener, failure takes the name back, and both close the popup.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the player give an awakened hero a name.</summary>
public sealed class RenameMercenaryController : RenamePopup
{
    [Stored] private SceneObject _CharacterCardContainer = null!;

    private Action? _onMercenaryRenamed;
    private UserMercenary? _userMercenary;
    private UICharacterCardView? _card;

    protected override string TextPrefix => "ID_RENAME_MERCENARY_";

    [SampleScreen(Player = "Veteran")]
    public static void RenameHero() => WindowsManager.Open<RenameMercenaryController>(Const.RENAME_CHARACTER_PREFAB, UILayer.POPUP)
        ?.Init(null, ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries![5]);

    /// <summary>
    /// False as well when the hero has no game data. Init doesn't check this, so the opener has to
    /// ask first.
    /// </summary>
    public static bool IsRenameAvailable(UserMercenary hero) => hero.GetGameData() is { IsAwakened: true };

    public void Init(Action? onMercenaryRenamed, UserMercenary hero)
    {
        (_onMercenaryRenamed, _userMercenary) = (onMercenaryRenamed, hero);
        HeroCardSlot.Show(ref _card, _CharacterCardContainer.Transform, new() { UserMercenary = hero, IsInteractible = false });
        var constants = Gamedata.Constants;
        SetUpField(hero.LocalizedCustomName, constants.GetUsernameRegexExpression(), constants.GetMercNameMinLength(), constants.GetMercNameMaxLength());
    }

    protected override void Rename()
    {
        var hero = _userMercenary!;
        // The name goes onto the hero before the call, because NameMercenary is given only the
        // hero and not the text.
        hero.Rename(NewName);
        CallServer(done => ServiceLocator.Require<MercenaryManager>().NameMercenary(hero, done), OnMercenaryRenamed, _ =>
        {
            // Restores the earlier name, so the client doesn't keep one that the call failed to
            // save.
            hero.UndoRename();
            Close();
        });
    }

    private void OnMercenaryRenamed()
    {
        _onMercenaryRenamed?.Invoke();
        Close();
    }
}

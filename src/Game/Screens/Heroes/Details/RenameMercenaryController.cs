using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the player give an awakened hero a name.</summary>
public sealed class RenameMercenaryController : TextEntryPopup
{
    [Stored] private SceneObject _CharacterCardContainer = null!;

    private Action? _onMercenaryRenamed;
    private UserMercenary? _userMercenary;
    private UICharacterCardView? _card;

    public string NewName => Text;

    protected override string EmptyMessageId => "ID_RENAME_MERCENARY_WARNING_EMPTY";

    [SampleScreen(Player = "Veteran")]
    public static void Rename() => WindowsManager.Open<RenameMercenaryController>(Const.RENAME_CHARACTER_PREFAB, UILayer.POPUP)
        ?.Init(null, ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries![5]);

    public static bool IsRenameAvailable(UserMercenary hero) => hero.GetGameData() is { IsAwakened: true };

    public void Init(Action? onMercenaryRenamed, UserMercenary hero)
    {
        (_onMercenaryRenamed, _userMercenary) = (onMercenaryRenamed, hero);
        HeroCardSlot.Show(ref _card, _CharacterCardContainer.Transform, new() { UserMercenary = hero, IsInteractible = false });
        var constants = Gamedata.Constants;
        SetUpField(hero.LocalizedCustomName, constants.GetUsernameRegexExpression(), constants.GetMercNameMinLength(), constants.GetMercNameMaxLength());
    }

    [Handler]
    public void OnClickConfirm()
    {
        if (NewName.Length == 0)
            ShowAlert("ID_GLOBAL_WARNING_TITLE", "ID_RENAME_MERCENARY_WARNING_EMPTY_MESSAGE", Close);
        else if (!IsChanged)
            Close();
        else if (_TextValidator.IsValid)
            RenameMercenary();
        else
            ShowAlert("ID_RENAME_MERCENARY_INVALID_TITLE", "ID_RENAME_MERCENARY_INVALID_TEXT", null);
    }

    private void RenameMercenary()
    {
        var hero = _userMercenary!;
        hero.Rename(NewName);
        CallServer(done => ServiceLocator.Require<MercenaryManager>().NameMercenary(hero, done), OnMercenaryRenamed, _ =>
        {
            hero.UndoRename();
            Close();
        });
    }

    private void OnMercenaryRenamed()
    {
        _onMercenaryRenamed?.Invoke();
        Close();
    }

    private void ShowAlert(string titleId, string messageId, Action? onContinue) => Alert.Show(new()
    {
        Title = LocalizeText(titleId),
        Message = LocalizeText(messageId),
        UILayer = UILayer.POPUP,
        ButtonConfigs = [Alert.GetGenericButton("ID_BUTTON_CONTINUE", 0, onContinue)],
    });
}

using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Warns that a hero defends the castle, and relieves it before the caller goes on.</summary>
public sealed class CharacterCastleEquippedPopupController : SarvikWindowController
{
    public sealed class Config
    {
        /// <summary>The card that the player has chosen. It is drawn again without its castle mark.</summary>
        public UICharacterCardView? MercenaryCard;

        /// <summary>Shown when there is no <see cref="MercenaryCard"/>.</summary>
        public UICharacterCardView.Config? CardConfig;

        public Func<UICharacterCardView?, bool>? OnClickAccept;
    }

    [Stored] private SceneObject _CardContainer = null!;
    [Stored] private Label? _DescriptionText = null;

    private Config _config = new();
    private UICharacterCardView? _card;
    private ICastleEditManager _castleEditManager = null!;

    private UserMercenary? Hero => (_config.MercenaryCard?.CardConfig ?? _config.CardConfig)?.UserMercenary;

    [SampleScreen(Player = "Veteran")]
    public static void CastleWarning() =>
        WindowsManager.Open<CharacterCastleEquippedPopupController>(Const.CHARACTER_CASTLE_EQUIPPED_POPUP, UILayer.POPUP)?.Init(new()
        {
            CardConfig = new() { UserMercenary = ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries![5], IsInteractible = false },
        });

    public void Init(Config config)
    {
        _config = config;
        _castleEditManager = ServiceLocator.Require<ICastleEditManager>();
        HeroCardSlot.Show(ref _card, _CardContainer.Transform, config.MercenaryCard?.CardConfig ?? config.CardConfig);
        if (FindRoom() is { } room)
            _DescriptionText?.Text = LocalizeText("ID_MERCENARY_CASTLE_EQUIPPED_WARNING_BODY", LocalizeText(room));
    }

    [Handler]
    public void OnClickCancel() => Close();

    /// <summary>Saves all pending edits of the castle. If that fails the caller goes on all the same.</summary>
    [Handler]
    public void OnClickAccept()
    {
        _castleEditManager.LocalUnequipMercenary(CastleHelper.GetMercenarySlot(_castleEditManager.LocalCastle, Hero?.ID ?? ""));
        CallServer(done => _castleEditManager.Save(done), GoOn, _ => GoOn());
    }

    private void GoOn()
    {
        _config.MercenaryCard.Live()?.Refresh(null);
        _config.OnClickAccept?.Invoke(_config.MercenaryCard.Live() ?? _card);
        Close();
    }

    private string? FindRoom()
    {
        int slot = CastleHelper.GetSlotIdForMercenaryId(_castleEditManager.LocalCastle, Hero?.ID ?? "");
        return Gamedata.CastleTalentSlots.FindByPK(slot) is { } row ? Gamedata.CastleSections.FindByPK(row.Section)?.LocName : null;
    }
}

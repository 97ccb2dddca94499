/*
 * Confirms giving up one hero, showing the card, the soul dust gained and the parties that the
 * hero would leave. Init has to be called after opening, since OnClickSell does nothing without a
 * hero. A successful request leads to LeaveHero, which closes the popup and then leaves the hero's
 * detail screen.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks whether a hero shall be given up for soul dust.</summary>
public sealed class SellMercenaryController : SarvikWindowController
{
    [Stored] private SceneObject _CardContainer = null!;
    [Stored] private Label _SellValue = null!;
    [Stored] private Label _PartyWarning = null!;

    private UserMercenary? _userMercenary;
    private UICharacterCardView? _card;

    /// <summary>
    /// Needs a player with at least six heroes, as it takes the one at index 5.
    /// </summary>
    [SampleScreen(Player = "Veteran")]
    public static void Farewell() => WindowsManager.Open<SellMercenaryController>(Const.SELL_MERCENARY_PREFAB, UILayer.POPUP)
        ?.Init(ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries![5]);

    public void Init(UserMercenary hero)
    {
        _userMercenary = hero;
        HeroCardSlot.Show(ref _card, _CardContainer.Transform, new() { UserMercenary = hero, IsInteractible = false });
        // A rarity without a row in the game data is shown as worth 0.
        _SellValue.Text = GameCurrency.FormatWithIcon(GameCurrency.Type.SoulDust, Gamedata.Rarity.FindByPK(hero.Rarity)?.DisenchantValue ?? 0);
        string parties = ServiceLocator.Require<PartyManager>().DescribeParties(hero.ID);
        _PartyWarning.Text = parties == "" ? "" : LocalizeText("ID_HERO_SELL_LEAVES_PARTY", parties);
    }

    [Handler]
    public void OnClickSell()
    {
        if (_userMercenary is not { } hero)
            return;
        // The lock is checked at the tap as well, so a locked hero gets a callout and no request
        // is sent.
        if (hero.Locked)
            GlobalCalloutsController.ShowCallout(LocalizeText("ID_ERROR_MERCENARY_LOCKED"));
        else
            CallServer(done => ServiceLocator.Require<MercenaryManager>().DisenchantMercenary([hero.ID], done), LeaveHero);
    }

    private void LeaveHero()
    {
        Close();
        // The detail screen would otherwise go on showing a hero whom the player no longer has. If
        // it isn't open, nothing more happens.
        WindowsManager.GetLayerComponent<CharacterInfoController>(UILayer.SCREEN)?.OnBackButton();
    }
}

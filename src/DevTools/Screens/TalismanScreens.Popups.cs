/*
 * Opens the talisman popups and pages with the heroes and talismans of the current player. Methods
 * marked SampleScreen are the entry points; they take their hero from Wearer and, where two are
 * needed, from OtherWearer, both looked up again on each read. The move and swap screens share
 * OpenSwap and differ only in its two flags. Find reaches components that an earlier call has put
 * in the scene, so it has to come after that call.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.DevTools;

// The screens that ask and tell about talismans, on a player who has many.
public static partial class TalismanScreens
{
    private static List<UserMercenary> Heroes => ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries!;

    /// <summary>
    /// The first hero with the highest count wins: counts of 3, 8 and 8 give the second hero. An
    /// empty list gives null.
    /// </summary>
    private static UserMercenary Wearer => Heroes.MaxBy(hero => WornTalismans.Of(hero).Count)!;

    /// <summary>
    /// Null when nobody but Wearer has talismans. OpenSwap reads its ID for a single move too, so
    /// both of its screens need two such heroes.
    /// </summary>
    private static UserMercenary OtherWearer => Heroes.Find(hero => hero != Wearer && hero.HasEquippedTalismans())!;

    [SampleScreen(Player = "Veteran")]
    public static void TalismanWarning() =>
        WindowsManager.Open<CharacterTalismanEquippedPopupController>(Const.CHARACTER_TALISMAN_EQUIPPED_POPUP, UILayer.POPUP)
            ?.Init(new() { CardConfig = new() { UserMercenary = Wearer } });

    [SampleScreen(Player = "Veteran")]
    public static void TalismanMove() => OpenSwap(isSingle: true, canSwap: false);

    [SampleScreen(Player = "Veteran")]
    public static void TalismanSwapAll() => OpenSwap(isSingle: false, canSwap: true);

    [SampleScreen(Player = "Veteran")]
    public static void TalismanEquip() =>
        WindowsManager.Open<TalismanSelectionController>(Const.TALISMAN_SELECT_SCREEN_PREFAB, UILayer.POPUP)
            ?.Init(new TalismanSelectionController.Config { ExcludedTalismans = [], SelectedSlot = 1, ActiveMercenary = Wearer });

    /// <summary>
    /// The player must wear a talisman of exactly level 3 on this hero, as Find gives null
    /// otherwise.
    /// </summary>
    [SampleScreen(Player = "Veteran")]
    public static void TalismanUpgrade() =>
        TalismanUpgradeController.Open(WornTalismans.Of(Wearer).Find(talisman => talisman.Level == 3)!);

    [SampleScreen(Player = "Veteran")]
    public static void TalismanDrops()
    {
        CampaignScreens.Level();
        App.Run(ShowDrops());

        static IEnumerator<Wait> ShowDrops()
        {
            // The list is not there as soon as the level is requested, so this polls until one
            // exists. There is no time limit; without a list the toggle is not reached.
            yield return Wait.Until(() => Find<TalismanRewardList>() != null);
            Find<TalismanRewardList>()!.OnClickToggle();
        }
    }

    [SampleScreen(Player = "Veteran")]
    public static void TalismanPage()
    {
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo, UserMercenary = Wearer });
        // Runs after ShowPartyMode because it needs the page's controller in the scene. If none is
        // found, the page stays as ShowPartyMode left it.
        Find<CharacterInfoController>()?.Init(new CharacterInfoController.Config
        {
            UserMercenary = Wearer,
            HasSelectedTab = true,
            SelectedTab = CharacterInfoController.TabName.Talisman,
        });
    }

    [SampleScreen(Player = "Veteran")]
    public static void TalismanInfo() =>
        WindowsManager.Open<TalismanInfoController>(Const.CHARACTER_TALISMAN_INFO_SCREEN_PREFAB, UILayer.POPUP)
            ?.SetItem(WornTalismans.Of(Wearer).Find(talisman => talisman.Level == 3)!, null);

    [SampleScreen(Player = "Veteran")]
    public static void Inventory() => WindowsManager.Open(Const.INVENTORY_SCREEN_PREFAB, UILayer.POPUP);

    [SampleScreen(Player = "Veteran")]
    public static void InventoryItem() =>
        WindowsManager.Open<InventoryItemPopupController>(Const.INVENTORY_ITEM_INFO_POPUP_PREFAB, UILayer.POPUP)
            ?.SetItem(ServiceLocator.Require<InventoryManager>().GetItemsOfCategory(InventoryCategory.MATERIAL)[0], (_, _) => { });

    private static T? Find<T>() where T : class => Scenes.All<T>().LastOrDefault();

    private static void OpenSwap(bool isSingle, bool canSwap)
    {
        var popup = WindowsManager.Open<TalismanSwapPopupController>(Const.TALISMAN_SWAP_CONFIRMATION_SCREEN_PREFAB, UILayer.POPUP);
        // With isSingle the current hero's list is empty, while the previous hero's talismans are
        // still all passed. Without canSwap the swap callback is null, so TalismanMove offers only
        // the replace callback.
        popup?.Init(new()
        {
            ReplaceCost = 4_200,
            OnReplaceConfirmed = Ignore,
            OnSwapConfirmed = canSwap ? Ignore : null,
            PreviousMercenaryId = Wearer.ID,
            CurrentMercenaryId = OtherWearer.ID,
            PreviousMercenaryTalismans = WornTalismans.Of(Wearer),
            CurrentMercenaryTalismans = isSingle ? [] : WornTalismans.Of(OtherWearer),
            IsSingleTalisman = isSingle,
        });
    }

    private static void Ignore(string from, string to, int cost) { }
}

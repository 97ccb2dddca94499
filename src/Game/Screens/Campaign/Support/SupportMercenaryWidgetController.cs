/*
 * Lets a clan member pick one borrowed hero for a battle, or nobody. Init stores an earlier choice
 * and asks GuildManager for the heroes; the answer arrives in SetupSupport, which sorts them,
 * builds one card config for each and selects a hero. Taps on rested cards go through Choose,
 * while taps on resting ones open the recharge window, whose callback rebuilds the list and
 * selects the hero. These paths end in ShowName, which updates Choice and tells the listener
 * through OnChosen. FindFirstChoice makes the same default pick without a widget.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Members of a clan may take one borrowed hero into a battle. The strongest that is rested is chosen at first.</summary>
public sealed class SupportMercenaryWidgetController : UIComponentBase
{
    /// <summary>
    /// Equals the result of List.FindIndex without a match, so the outcome of a search can be
    /// stored as the selection or compared with it directly.
    /// </summary>
    private const int NONE = -1;

    [Stored] private SceneObject? _NoClanObject = null;
    [Stored] private SceneObject? _SupportMercenaryObject = null;
    [Stored] private GuildInfoWidget? _GuildInfoWidget = null;
    [Stored] private CharacterCardListView? _SupportMercenaryList = null;
    [Stored] private Label? _SupportMercenaryName = null;

    /// <summary>Called whenever another hero is chosen, or nobody.</summary>
    public Action? OnChosen;

    /// <summary>The id of the chosen hero; empty: nobody comes along; null: the player hasn't had the choice yet.</summary>
    public string? Choice { get; private set; }

    /// <summary>
    /// Points into both lists below, which run in parallel: the same index means the same hero in
    /// each. SetupSupport replaces all three together, so an index found before it is stale
    /// afterwards.
    /// </summary>
    private int _selectedMercSupportCardIndex = NONE;
    private List<SupportMercenaryInfo> _supportMercenaryInfos = [];
    private List<UICharacterCardView.Config> _mercenaryConfigs = [];

    private static Dictionary<string, CooldownInfo> Cooldowns => ServiceLocator.Require<MercenaryManager>().SupportIdCoolDownInfo;

    /// <param name="choice">The <see cref="Choice"/> made before the player went to look at something else.</param>
    public void Init(string? choice = null)
    {
        // Has to be set before the heroes are requested, because SetupSupport reads it to decide
        // whom to select.
        Choice = choice;
        bool hasClan = !string.IsNullOrEmpty(ServiceLocator.Require<IUserStatProvider>().UserStat?.GuildId);
        _NoClanObject.SafeSetActive(!hasClan);
        _SupportMercenaryObject.SafeSetActive(hasClan);
        if (!hasClan || _SupportMercenaryList == null)
            return;
        _GuildInfoWidget?.Init(UserInfo.GetLocalUserInfo());
        // List and name stay hidden until SetupSupport has heroes to show.
        _SupportMercenaryList.SafeSetActive(false);
        _SupportMercenaryName.SafeSetActive(false);
        ServiceLocator.Require<GuildManager>().GetSupportMercenaries(SetupSupport);
    }

    /// <returns>Null when no hero is chosen.</returns>
    public string? GetSupportMercenaryId() =>
        _selectedMercSupportCardIndex == NONE ? null : _supportMercenaryInfos[_selectedMercSupportCardIndex].SupportId;

    /// <returns>Null when no hero is chosen.</returns>
    public string? GetSupportMercenaryName() =>
        _selectedMercSupportCardIndex == NONE ? null : GetHeroName(_supportMercenaryInfos[_selectedMercSupportCardIndex]);

    public void SetupSupport(List<SupportMercenaryInfo>? infos)
    {
        // The answer can arrive after the widget is destroyed. A null list leaves everything as it
        // was, so after Init the list stays hidden.
        if (infos == null || Destroyed)
            return;
        // Sorting a copy keeps the caller's list in its own order.
        _supportMercenaryInfos = [.. infos];
        _supportMercenaryInfos.Sort(SortMercenaries);
        double now = ServiceLocator.Require<ITimeProvider>().GetUTCTime();
        _mercenaryConfigs = _supportMercenaryInfos.ConvertAll(info => CreateCard(info, now));

        // With a null Choice the first rested card wins, which the sorting has made the strongest.
        // Otherwise only the card with that id will do, and if it is resting or gone, nobody is
        // selected rather than a substitute.
        _selectedMercSupportCardIndex = _mercenaryConfigs.FindIndex(card => !card.IsCoolDown && (Choice == null || card.UserMercenary!.ID == Choice));
        if (_selectedMercSupportCardIndex != NONE)
            _mercenaryConfigs[_selectedMercSupportCardIndex].IsSelected = true;
        ShowName();
        _SupportMercenaryList.SafeSetActive(true);
        _SupportMercenaryList?.Init(new() { mercenaryConfigs = _mercenaryConfigs, cellPrefab = Const.CHARACTER_CARD_PREFAB });
    }

    /// <summary>Whom a member of a clan takes along who doesn't choose: the strongest that is rested, or nobody.</summary>
    public static void FindFirstChoice(Action<string?> callback)
    {
        // Without a clan the callback runs before this method returns; otherwise it runs when
        // GuildManager answers.
        if (string.IsNullOrEmpty(ServiceLocator.Require<IUserStatProvider>().UserStat?.GuildId))
            callback(null);
        else
            ServiceLocator.Require<GuildManager>().GetSupportMercenaries(infos =>
            {
                infos.Sort(SortMercenaries);
                // Looking at the first is enough: the rested are sorted to the front, so if the
                // first is resting, they all are.
                callback(infos is [var first, ..] && !IsResting(first, ServiceLocator.Require<ITimeProvider>().GetUTCTime()) ? first.SupportId : null);
            });
    }

    /// <summary>The rested before the resting, then the strongest first.</summary>
    public static int SortMercenaries(SupportMercenaryInfo a, SupportMercenaryInfo b)
    {
        double now = ServiceLocator.Require<ITimeProvider>().GetUTCTime();
        // False sorts before true, so a rested hero with might 900 comes before a resting one with
        // 5000. Might only decides between two heroes in the same state.
        int order = IsResting(a, now).CompareTo(IsResting(b, now));
        if (order == 0)
            order = b.MercenaryInfo.Might.CompareTo(a.MercenaryInfo.Might);
        // Equal might falls back to the GID, which keeps different heroes in a steady order.
        return order != 0 ? order : string.Compare(a.MercenaryInfo.GID, b.MercenaryInfo.GID, StringComparison.InvariantCultureIgnoreCase);
    }

    /// <summary>Chooses the hero, or lets go of the chosen one.</summary>
    public bool OnSupportMercenaryClick(UICharacterCardView card)
    {
        int tapped = FindCard(card);
        // With card 2 selected, a tap on card 2 selects nobody, and a tap on card 0 moves the
        // selection there.
        if (tapped != NONE)
            Choose(tapped == _selectedMercSupportCardIndex ? NONE : tapped);
        return true;
    }

    /// <summary>Offers to end the hero's rest.</summary>
    public bool OnRechargeSupportMercenaryClicked(UICharacterCardView card)
    {
        int tapped = FindCard(card);
        if (tapped == NONE || !_mercenaryConfigs[tapped].IsCoolDown)
            return false;
        if (!IsResting(_supportMercenaryInfos[tapped], ServiceLocator.Require<ITimeProvider>().GetUTCTime()))
        {
            // The rest has ended since the card was made.
            ChooseRecharged(card);
            return true;
        }
        // The window gets a config of its own, whose click does nothing, so that the card shown
        // there can't open another window. It shares UserMercenary with the list's card, and by
        // that id FindCard can match it later.
        var (info, shown) = (_supportMercenaryInfos[tapped], _mercenaryConfigs[tapped]);
        WindowsManager.Open<SupportMercenaryRechargeWindowController>(Const.RECHARGE_MERCENARY_WINDOW_PREFAB, UILayer.POPUP)?.Init(new()
        {
            OwnersUserName = GetLenderName(info),
            SupportId = info.SupportId,
            Seconds = GetRestEnd(info),
            MercenaryConfig = new()
            {
                UserMercenary = shown.UserMercenary,
                MercenaryData = shown.MercenaryData,
                IsCoolDown = shown.IsCoolDown,
                Seconds = shown.Seconds,
                OnClick = static _ => true,
            },
            OnRecharge = ChooseRecharged,
        });
        return true;
    }

    /// <summary>
    /// A rest that ends exactly now is over, and an end of 0 counts as rested.
    /// </summary>
    private static bool IsResting(SupportMercenaryInfo info, double now) => GetRestEnd(info) > now;

    /// <returns>A Unix timestamp; 0 for a hero who hasn't been borrowed.</returns>
    private static double GetRestEnd(SupportMercenaryInfo info) => Cooldowns.GetValueOrDefault(info.SupportId)?.ExpiresAt ?? 0;

    private string GetLenderName(SupportMercenaryInfo info) =>
        GuildManager.IsBot(info.SupportId) ? LocalizeText("ID_LEVEL_SUPPORT_BOT") : User.GetDisplayName(info.Username) ?? "";

    /// <summary>
    /// Rebuilds the cards first, because the end of a rest changes the hero's place, its click
    /// handler and its cooldown display. Only then is the index looked up, as the old one may now
    /// belong to another hero. OnChosen fires twice on the way: from SetupSupport with the earlier
    /// choice, then from Choose.
    /// </summary>
    private void ChooseRecharged(UICharacterCardView card)
    {
        if (Destroyed)
            return;
        SetupSupport(_supportMercenaryInfos);
        int recharged = FindCard(card);
        if (recharged == NONE)
            return;
        Choose(recharged);
        _SupportMercenaryList?.SetScrollViewIndex(recharged);
    }

    /// <summary>
    /// Compares ids and not objects, so a card from outside the list still finds its entry.
    /// </summary>
    private int FindCard(UICharacterCardView card) => _mercenaryConfigs.FindIndex(config => config.UserMercenary?.ID == card.UserMercenary?.ID);

    /// <summary>
    /// The old card must be unmarked before the index is overwritten, or it would stay marked
    /// beside the new one.
    /// </summary>
    private void Choose(int index)
    {
        Mark(_selectedMercSupportCardIndex, false);
        _selectedMercSupportCardIndex = index;
        Mark(index, true);
        ShowName();
    }

    private void Mark(int index, bool isSelected)
    {
        if (index == NONE)
            return;
        // The config holds the mark, so it is kept even when GetCard has no card to refresh.
        _mercenaryConfigs[index].IsSelected = isSelected;
        _SupportMercenaryList?.GetCard(index)?.Refresh(null);
    }

    private void ShowName()
    {
        // Turns "nobody" into an empty Choice instead of null, so a later Init with it doesn't
        // pick the strongest again. It must be set before OnChosen, whose listeners may read it.
        Choice = GetSupportMercenaryId() ?? "";
        bool isChosen = _selectedMercSupportCardIndex != NONE;
        _SupportMercenaryName.SafeSetActive(isChosen);
        if (isChosen)
            SetSupportMercenaryName(_supportMercenaryInfos[_selectedMercSupportCardIndex]);
        OnChosen?.Invoke();
    }

    private string GetHeroName(SupportMercenaryInfo info) => LocalizeText(Gamedata.Mercenaries.FindByPK(info.MercenaryInfo.GID)?.LocalizationName ?? "");

    private void SetSupportMercenaryName(SupportMercenaryInfo info)
    {
        var color = UIColorsHelper.GetRarityColor((int)RarityHelper.GetMercenaryRarity(info.MercenaryInfo.Rarity)).MainColor;
        _SupportMercenaryName?.Text = $"{RichText.Quote(GetLenderName(info))} - <color={ColorUtil.ColorToHex(color)}>{GetHeroName(info)}</color>";
    }

    /// <summary>
    /// The rest is judged once, at the given time. A card whose rest runs out later keeps its
    /// recharge handler until SetupSupport rebuilds it, which is why that handler checks the time
    /// again. ID carries the SupportId, by which cards are matched, while GID finds the hero's game
    /// data.
    /// </summary>
    private UICharacterCardView.Config CreateCard(SupportMercenaryInfo info, double now)
    {
        var lent = info.MercenaryInfo;
        bool isResting = IsResting(info, now);
        return new()
        {
            UserMercenary = new() { ID = info.SupportId, GID = lent.GID, Might = lent.Might, Level = lent.Level, EvoId = lent.Evo, Rarity = lent.Rarity },
            MercenaryData = Gamedata.Mercenaries.FindByPK(lent.GID),
            IsUserMercenary = false,
            IsCoolDown = isResting,
            Seconds = isResting ? GetRestEnd(info) : 0,
            OnClick = isResting ? OnRechargeSupportMercenaryClicked : OnSupportMercenaryClick,
        };
    }
}

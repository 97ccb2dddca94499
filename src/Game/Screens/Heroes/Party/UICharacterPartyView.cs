/*
 * Lays out a party slot by slot and adds up its might on the way. Each Init stores the config,
 * looks up the coliseum's rules and calls ShowParty, which builds a card config for each slot and
 * then reuses or loads the fitting card. UpdateMercenariesState enters at ShowParty and so keeps
 * the rules found by the last Init. The leader's skill and the might label come last, because they
 * read what the slots have left in _cardConfigs and _partyMight. Taps go to the config's override,
 * else to the handler of the feature on screen, else to the hero's details.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows a party as a row of hero cards, with its might and its leader's skill.</summary>
public sealed partial class UICharacterPartyView : UIComponentBase
{
    private const string MIGHT_FORMAT = Const.INLINE_ICON_MIGHT + " {0:N0}";
    private const float MIGHT_ROLL_SECONDS = 0.5f;
    /// <summary>
    /// Counted from 0, so 1 is the second skill. The same number is looked up in an evolution's
    /// SkillsAvailable.
    /// </summary>
    private const int LEADER_SKILL = 1;

    [Stored] private SceneObject _Container = null!;
    [Stored] private Label? _MightText = null;
    [Stored] private SkillInfoWidget? _LeaderSkillInfo = null;

    /// <summary>The cards are <see cref="_CardPrefabName"/>, not those of the feature on screen.</summary>
    [Stored] private bool _OverrideContext = false;
    [Stored] private string _CardPrefabName = Const.CHARACTER_CARD_PREFAB_FILE;
    [Stored] private RestrictionType _RestrictionType = RestrictionType.None;

    /// <summary>
    /// By slot, like CharacterCards. It is rebuilt each time the party is shown, while the cards
    /// are kept and reused.
    /// </summary>
    private readonly Dictionary<int, UICharacterCardView.Config> _cardConfigs = [];
    private Config _config = new();
    private ColiseumRestriction? _restrictions;
    private ColiseumBonus? _bonuses;
    /// <summary>
    /// True until ShowParty has run once, even if that call had no heroes to show.
    /// </summary>
    private bool _firstInit = true;
    private bool _cellClicked;
    private int _partyMight;

    public Dictionary<int, UICharacterCardBaseView> CharacterCards { get; } = [];

    private static CharacterCardContextProvider Context => ServiceLocator.Require<CharacterCardContextProvider>();

    public void Init(Config config)
    {
        _config = config;
        // This replaces the field, as the restriction type below does, so a later Init without an
        // override keeps the last one.
        _Container = config.OverrrideContainer ?? _Container;
        if (config.OverrideRestrictionType)
            _RestrictionType = config.RestrictionType;
        // Must precede ShowParty, as the card configs are built from these rules.
        FindColiseumRules();
        ShowParty();
    }

    /// <summary>Shows the player's party as it would enter the level.</summary>
    public void Init(ChapterLevelData? levelData)
    {
        // Without a level the whole party is shown with 3 open slots. With MaxMercs 2 and a party
        // of three, the first two heroes are shown and the third slot is locked.
        var party = ServiceLocator.Require<PartyManager>().GetCurrentParty(includeEmpty: false);
        int size = levelData?.MaxMercs ?? party.Count;
        Init(new Config { mercenaries = [.. party.Take(size)], cardsInteractable = true, maxMercenaries = levelData?.MaxMercs ?? 3 });
    }

    /// <inheritdoc cref="Config"/>
    public void Init(List<UserMercenary?>? mercenaries, bool cardsInteractable, int maxMercs, int maxSlots, List<Talisman>? userTalismans) => Init(new Config
    {
        mercenaries = mercenaries,
        cardsInteractable = cardsInteractable,
        maxMercenaries = maxMercs,
        maxSlots = maxSlots,
        userTalismans = userTalismans,
    });

    /// <summary>Shows another party in place of the present one.</summary>
    public void UpdateMercenariesState(List<UserMercenary?>? mercenaries)
    {
        if (mercenaries == null)
            return;
        // The config is the object passed to Init, so its owner sees the new list too.
        _config.mercenaries = mercenaries;
        ShowParty();
    }

    public void SetSelectedCard(int index, bool isSelected) => CharacterCards.GetValueOrDefault(index)?.SetSelected(isSelected);

    public int GetPartyMight() => _partyMight;

    public UserMercenary? GetMercenaryByIndex(int index) => _cardConfigs.GetValueOrDefault(index)?.UserMercenary;

    public int GetPartySize() => _config.maxMercenaries;

    /// <summary>Shows the heroes as they are now.</summary>
    public void Refresh()
    {
        // The position in the list is the slot, and heroes without a card are skipped. Might and
        // leader skill are not worked out again; that takes UpdateMercenariesState or Init.
        foreach (var (slot, hero) in (_config.mercenaries ?? []).Index())
            CharacterCards.GetValueOrDefault(slot)?.Refresh(hero);
    }

    public bool OnPartyCardClicked(UICharacterCardView card)
    {
        if (_config.OnCardClickOverride is { } onClick)
            return onClick(card);
        if (Context.PartyViewFlow is not { } handler)
            return ShowCharacterInfo(card);
        handler.OnPartyViewCardClick(card);
        return true;
    }

    /// <summary>Opens the hero's details, once until the party is shown again.</summary>
    public bool ShowCharacterInfo(UICharacterCardView card)
    {
        if (_cellClicked)
        {
            LogManager.LogError("Hey! You already clicked! Please slow down.");
            return false;
        }
        // ShowParty clears this. Taps that go to an override or a handler don't touch it.
        _cellClicked = true;
        card.ShowCharacterInfo();
        return true;
    }

    private void ShowParty()
    {
        // Removes whatever the container came with. Only the first time, since later its children
        // are the cards that GetCard reuses.
        if (_firstInit)
            UIUtility.ClearChildren(_Container.Transform);
        // Has to be read before the flag is cleared.
        bool rollMight = !_firstInit;
        _firstInit = false;
        if (_config.mercenaries is not { } party)
            return;

        _cellClicked = false;
        // Kept as the start of the rolling number, because the sum begins again at 0 and
        // CreateCardConfig adds each hero to it.
        int previousMight = _partyMight;
        _partyMight = 0;
        _cardConfigs.Clear();
        // Hides all cards first: if the new config has fewer slots, those left over stay hidden,
        // and ShowSlot brings back the others.
        foreach (var card in CharacterCards.Values)
            card.SafeSetActive(false);
        // A party shorter than maxSlots gives null for the missing places, which become empty
        // cards.
        for (int slot = 0; slot < _config.maxSlots; slot++)
            ShowSlot(slot, party.ElementAtOrDefault(slot));
        ShowLeaderSkill();
        // The first time, start and end are equal, so nothing rolls. Going from 900 to 1200 later
        // counts up from 900.
        ShowMight(rollMight ? previousMight : _partyMight);
    }

    private void ShowSlot(int slot, UserMercenary? hero)
    {
        // Stored before the card is loaded, so might and GetMercenaryByIndex don't depend on
        // whether a card could be made.
        var config = _cardConfigs[slot] = CreateCardConfig(slot, hero);
        if (GetCard(slot, GetCardPath(slot, hero)) is not { } card)
            return;
        card.SafeSetActive(true);
        card.Init(config);
        card.SetSelected(false);
    }

    /// <summary>
    /// The order matters: a locked slot shows the disabled card whether or not it has a hero. With
    /// maxMercenaries 2 and maxSlots 3, that is slot 2.
    /// </summary>
    private string GetCardPath(int slot, UserMercenary? hero) =>
        slot >= _config.maxMercenaries ? Const.CARDS_DIR + _config.disabledCardPrefab
        : hero == null ? Const.CARDS_DIR + _config.emptyCardPrefab
        : _OverrideContext ? Const.CARDS_DIR + (_config.cardPrefab ?? _CardPrefabName)
        : Context.GetCharacterCardTemplate();

    /// <summary>Keeps the slot's card as long as it is of the same kind.</summary>
    private UICharacterCardBaseView? GetCard(int slot, string path)
    {
        // Taking the entry out at once means that a destroyed card or a failed load leaves nothing
        // stale behind; a card that fits is put back.
        if (CharacterCards.Remove(slot, out var card) && card.Live() != null)
        {
            if (card.TemplatePath == path)
                return CharacterCards[slot] = card;
            // Detached first, so that it no longer counts among the container's children when the
            // new card gets its place.
            card.Object.SetParent(null);
            card.Object.Destroy();
        }
        if (UIPrefabsManager.Load<UICharacterCardBaseView>(path) is not { } created)
            return null;
        // Remembered for the comparison above, when the slot is shown the next time.
        created.TemplatePath = path;
        // With no layout to arrange the cards, the card is fitted to the container instead.
        if (_Container.Get<LayoutGroup>() == null)
            UIUtility.ExpandToParent(_Container.Transform, created.Object.Rect);
        else
            created.Object.SetParent(_Container);
        // A card replaced later would otherwise stand behind its neighbours; the slot number keeps
        // the row in order.
        created.Object.SiblingIndex = slot;
        return CharacterCards[slot] = created;
    }

    /// <summary>
    /// Besides building the config it adds the hero to _partyMight, so it must run just once per
    /// slot each time the party is shown.
    /// </summary>
    private UICharacterCardView.Config CreateCardConfig(int slot, UserMercenary? hero)
    {
        var config = new UICharacterCardView.Config
        {
            BonusType = UICharacterCardView.BonusType.Coliseum,
            IsInteractible = _config.cardsInteractable,
            IsUserMercenary = _config.IsUserMercenary,
            Slot = slot,
            OnClick = OnPartyCardClicked,
            UserMercenary = hero,
            MercenaryStatusProvider = Context.MercenaryStatusProvider,
        };
        if (hero == null)
            return config;

        // Null if the config brings no talismans. It has to be set before the might is worked out
        // from it.
        config.Talismans = _config.userTalismans?.FindAll(talisman => hero.EquippedTalismans.Contains(talisman.Id));
        _partyMight += MightUtility.GetMight(hero, config.Talismans);
        // An empty list of allowed evolutions restricts nothing.
        config.IsInvalid = _restrictions is { AllowedEvos: { Count: > 0 } allowed } && !allowed.Contains(hero.EvoId);
        // The bonus data is compared in lower case, hence the conversion. Without bonuses the
        // result is null, which is not true, and the card gets none.
        if (hero.GetGameData() is { } data && _bonuses?.AffinityBonus.Contains(data.Affinity.ToString().ToLowerInvariant()) == true)
            config.ColiseumBonus = _bonuses.BonusPercent;
        return config;
    }

    private void FindColiseumRules()
    {
        (_restrictions, _bonuses) = (null, null);
        // Both rules have been cleared by now, so an early return leaves none from an earlier
        // Init.
        if (_RestrictionType != RestrictionType.Coliseum)
            return;
        var coliseums = ServiceLocator.Require<ColiseumManager>();
        if (coliseums.GetColiseumById(coliseums.GetCurrentColiseumId()) is not { } coliseum)
            return;
        _restrictions = Gamedata.ColiseumRestrictions.FindByPK(coliseum.GameDataId);
        _bonuses = Gamedata.ColiseumBonus.FindByPK(coliseum.GameDataId);
    }

    /// <summary>The first skill is the hero's own, the second what he gives the party as its leader, once his evolution allows it.</summary>
    private void ShowLeaderSkill()
    {
        // The hero in slot 0 leads the party.
        var leader = GetMercenaryByIndex(0);
        // Only a list that lacks the skill rules it out. An unknown evolution or a missing list
        // gives null, which passes.
        bool isAvailable = Gamedata.Evolution.FindByPK(leader?.EvoId)?.SkillsAvailable?.Contains(LEADER_SKILL) != false;
        var skill = isAvailable ? leader?.Skills.ElementAtOrDefault(LEADER_SKILL) : null;
        _LeaderSkillInfo.SafeSetActive(skill != null);
        if (skill != null)
            _LeaderSkillInfo?.Init(new() { Mercenary = leader, MercenarySkill = skill, SkillIndex = LEADER_SKILL });
    }

    private void ShowMight(int from)
    {
        // Does nothing if the template has no label or it has been destroyed; _partyMight is right
        // all the same.
        if (_MightText.Live() is { } label)
            label.GetOrAdd<TextAnimController>().AnimateNumbers(label, from, _partyMight, null, MIGHT_ROLL_SECONDS, 0, MIGHT_FORMAT);
    }
}

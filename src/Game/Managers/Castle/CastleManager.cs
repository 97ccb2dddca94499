/*
 * Holds the castle as the server last sent it and makes the requests that fetch, save, name or
 * extend it. Fetching, saving and buying go through Request, which pairs each call with an action
 * that stores the returned castle. These actions end in UpdateCastle, which replaces the castle,
 * discards the edited copy, brings hero marks and badges in line and then tells the listeners. All
 * requests share one AnswerOrder, and UpdateCastle reports every replacement to it.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.Managers;

/// <summary>The player's castle: as the server has stored it, and as the player edits it.</summary>
public sealed partial class CastleManager : ICastleManager, ICastleEditManager
{
    private readonly AnswerOrder answers = new();

    /// <summary>
    /// Never null: it starts as an empty castle and UpdateCastle ignores null, so it can be read
    /// before the first answer.
    /// </summary>
    public Castle Castle { get; private set; } = new();

    /// <summary>
    /// Empty while the constants are not loaded, even if the castle has a name. After that the
    /// player's name wins, then the default name.
    /// </summary>
    public string CastleName => GameConstants.Table is not { } constants ? ""
        : string.IsNullOrEmpty(Castle.CastleName) ? constants.GetCastleNameDefault() ?? ""
        : Castle.CastleName;

    private static CastleService Service => ServiceLocator.Require<CastleService>();

    /// <summary>
    /// The operator only silences the null warning, so the members that use this need the game data
    /// to be loaded.
    /// </summary>
    private static GamedataWrapper Gamedata => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    /// <summary>
    /// Phases are compared without regard to case, and rooms of the same phase follow by their
    /// order number.
    /// </summary>
    public List<CastleSectionData> GetOrderedSectionList() =>
        [.. Gamedata.CastleSections.Items.OrderBy(room => room.Phase, StringComparer.InvariantCultureIgnoreCase).ThenBy(room => room.Order)];

    public Dictionary<string, Dictionary<int, CastleSectionData>> GetOrderedSectionMap()
    {
        Dictionary<string, Dictionary<int, CastleSectionData>> phases = [];
        foreach (var room in GetOrderedSectionList())
        {
            // The keys here are case-sensitive, unlike the sorting above. Two rooms with the same
            // phase and order share one place, and the later one takes it.
            phases.TryAdd(room.Phase, []);
            phases[room.Phase][room.Order] = room;
        }
        return phases;
    }

    /// <summary>
    /// Asks the stored castle, so a hero placed in an unsaved edit doesn't count yet.
    /// </summary>
    public bool IsMercenaryInCastleParty(string mercenaryId) => Castle.MercenaryIds.ContainsValue(mercenaryId);

    public void GetCastle(Action<ResponseError?, Castle?>? onCastleReceived) =>
        Request(Service.GetCastleAsync, "Error getting castle", UpdateCastle, onCastleReceived);

    public void SaveCastle(Castle castle, Action<ResponseError?, Castle?>? callback) =>
        SendCastle(castle, isSilent: false, UpdateCastle, callback);

    public void BuyTalentSlot(int slot, Action<ResponseError?, Castle?>? callback) =>
        Buy(() => Service.BuyTalentSlotAsync(slot), "Error buying slot", ON_CASTLE_SLOT_UNLOCKED, callback);

    public void UnlockTalent(string talentId, Action<ResponseError?, Castle?>? callback) =>
        Buy(() => Service.UnlockTalentAsync(talentId), "Error unlocking talent", ON_TALENT_UNLOCKED, callback);

    public void LevelUpTalent(string talentId, Action<ResponseError?, Castle?>? callback) =>
        Buy(() => Service.LevelUpTalentAsync(talentId), "Error level up talent", ON_TALENT_UPGRADED, callback);

    public Task<Castle?> NameCastle(string newName) => answers.GetLatest(() => Service.NameCastleAsync(newName), Service.GetCastleAsync);

    public void UpdateCastle(Castle? castle)
    {
        // Without a castle nothing changes and no listener is called.
        if (castle == null)
            return;
        answers.Changed();
        (Castle, _localCastle) = (castle, null);
        // Has to follow the assignment, since marks and badges are worked out from the new castle.
        // The listeners come last, so that they find both up to date. The local copy was set to
        // null and is built again, with the pending edits, when LocalCastle is next read.
        MarkDefenders();
        CheckNotifications();
        GameEventsManager.Instance.BroadcastMessage(ON_CASTLE_UPDATED);
        OnLocalCastleUpdated?.Invoke();
    }

    /// <summary>Badges the slots and talents that the player can buy. The talent screens remove a talent's badge once it is seen.</summary>
    public void CheckNotifications()
    {
        var badges = NotificationsManager.Instance;
        badges.RemoveAllNotifications(NotificationType.CASTLE_SLOTS);
        badges.RemoveAllNotifications(NotificationType.CASTLE_TALENTS);
        foreach (var slot in Gamedata.CastleTalentSlots.Items)
        {
            // Judged by the stored castle, so unsaved edits don't change the badges.
            if (CastleHelper.GetTalentSlotState(Castle, slot.ID) == TalentSlotConfig.SlotState.Buy)
                badges.StoreNewNotification(NotificationType.CASTLE_SLOTS, $"{slot.ID}", null);
        }
        foreach (var talent in Gamedata.CastleTalents.Items)
        {
            if (CastleHelper.GetTalentState(Castle, talent.ID) == TalentConfig.State.Buy)
                badges.StoreNewNotification(talent.IsAttackTalent ? NotificationType.CASTLE_TALENTS_ATK : NotificationType.CASTLE_TALENTS_DEF, talent.ID, null);
        }
    }

    /// <summary>Each answer brings the whole castle.</summary>
    private void Request(Func<Task<Castle?>> request, string failureLog, Action<Castle> store, Action<ResponseError?, Castle?>? callback) =>
        ManagerRequests.Replace(answers, request, failureLog, store, callback, again: Service.GetCastleAsync);

    /// <summary>
    /// The store action is what sets the callers apart: SaveCastle stores the answer directly,
    /// while a save of edits first drops the commands that the answer confirms.
    /// </summary>
    private void SendCastle(Castle castle, bool isSilent, Action<Castle> store, Action<ResponseError?, Castle?>? callback) =>
        Request(() => Service.SaveCastleAsync(castle, isSilent), "Error saving castle", store, callback);

    private void Buy(Func<Task<Castle?>> request, string failureLog, string eventId, Action<ResponseError?, Castle?>? callback) => Request(
        request,
        failureLog,
        castle =>
        {
            // The castle is stored before the purchase is announced, so listeners of that event
            // already see the new slot or talent. They hear ON_CASTLE_UPDATED first.
            UpdateCastle(castle);
            GameEventsManager.Instance.BroadcastMessage(eventId);
        },
        callback);

    // The server locks the defenders when it saves a castle, but answers only with the castle.
    private void MarkDefenders()
    {
        // A missing hero list is treated as empty. The marks are then not set until the next
        // castle arrives.
        foreach (var hero in ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries ?? [])
        {
            // Writes only where the mark is wrong, so flipping it is enough in both directions. A
            // hero marked true who is no longer in the castle becomes false, and a newly placed
            // one becomes true.
            if (hero.CastleEquipped != IsMercenaryInCastleParty(hero.ID))
                hero.CastleEquipped = !hero.CastleEquipped;
        }
    }
}

/*
 * Builds preview heroes from the game data and keeps the server's collection entries beside them.
 * The two preview lists are made on first use and then reused, while GetMercenaryCollection fills
 * the dictionary that the lookups read. Until then the lookups answer with zero or the empty
 * entry.
 */
using Brask.Client;
using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

// The codex: a preview of every collectable hero, and which of them the player has ever owned.
public sealed partial class MercenaryManager
{
    /// <summary>
    /// One shared instance stands for every id without an entry, so callers must not modify it.
    /// </summary>
    public static MercenaryCollectionInfo EmptyCollectionInfo { get; } = new() { MercenaryState = MercenaryCollectionInfo.STATE.NONE, Rarity = -1 };

    /// <summary>Set by the collection screen; its detail window steps through it.</summary>
    public List<UserMercenary> FilteredCodexList { get; set; } = [];

    /// <summary>By game data id; null until fetched.</summary>
    public Dictionary<string, MercenaryCollectionInfo>? MercenaryCollectionDictionary { get; private set; }

    /// <summary>
    /// Needs the game data to be loaded at the first read; later changes to that data don't reach
    /// the kept list.
    /// </summary>
    private List<UserMercenary> CodexListUnawakened => field ??= BuildCodexList(awakened: false);

    private List<UserMercenary> CodexListAwakened => field ??= BuildCodexList(awakened: true);

    public List<UserMercenary> GetCodexListUnawakened() => CodexListUnawakened;

    public List<UserMercenary> GetCodexListAwakened() => CodexListAwakened;

    public int GetCodexSize() => CodexListUnawakened.Count + CodexListAwakened.Count;

    public int GetCollectionSize() => MercenaryCollectionDictionary?.Count ?? 0;

    public MercenaryCollectionInfo GetMercenaryCollectionInfo(string id) => MercenaryCollectionDictionary?.GetValueOrDefault(id) ?? EmptyCollectionInfo;

    /// <summary>
    /// Reorders the kept list itself, so whoever holds it sees the new order. The awakened list
    /// stays as it is.
    /// </summary>
    public void SortCodexList(UserMercenarySort.SortOptions option) =>
        CodexListUnawakened.Sort(UserMercenarySort.SortWithOption<UserMercenary>(option, UserMercenarySort.SortOrder.ASCENDING));

    /// <summary>
    /// A reply without a dictionary leaves the earlier one in place.
    /// </summary>
    public void GetMercenaryCollection(Action<ResponseError?>? callback) => ManagerRequests.Run(
            () => Service.GetMercenaryCollection(),
            "Error getting codex.",
            reply => MercenaryCollectionDictionary = reply.MercenaryInfoDictionary ?? MercenaryCollectionDictionary,
            (error, _) => callback?.Invoke(error));

    /// <summary>
    /// Idols and rows outside the collection are left out, so GetCodexSize doesn't count them
    /// either.
    /// </summary>
    private static List<UserMercenary> BuildCodexList(bool awakened) =>
    [
        .. RecordContext.Current.Gamedata!.Mercenaries.Items
            .Where(row => row is { IsIdol: false, InCollection: true } && row.IsAwakened == awakened)
            .Select(row => UserMercenary.GetMercenaryFromMercenaryData(row, level: 1)),
    ];
}

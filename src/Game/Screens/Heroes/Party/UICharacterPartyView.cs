using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows a party as a row of hero cards.</summary>
public sealed partial class UICharacterPartyView : UIComponentBase
{
    [Stored] private SceneObject _Container = null!;
    [Stored] private string _CardPrefabName = Const.CHARACTER_CARD_PREFAB_FILE;

    private Config _config = new();

    public Dictionary<int, UICharacterCardView> CharacterCards { get; } = [];

    /// <summary>Shows the player's main party as it would enter the level.</summary>
    public void Init(ChapterLevelData? levelData)
    {
        var party = ServiceLocator.Require<PartyManager>().GetMainParty(includeEmpty: false);
        int size = levelData?.MaxMercs ?? 3;
        Init(new Config { mercenaries = [.. party.Take(size)], cardsInteractable = true, maxMercenaries = size });
    }

    public void Init(List<UserMercenary?>? mercenaries, bool cardsInteractable, int maxMercs, int maxSlots, List<Talisman>? userTalismans) => Init(new Config
    {
        mercenaries = mercenaries,
        cardsInteractable = cardsInteractable,
        maxMercenaries = maxMercs,
        maxSlots = maxSlots,
        userTalismans = userTalismans,
    });

    public void Init(Config config)
    {
        _config = config;
        foreach (var card in CharacterCards.Values)
            card.Object.Destroy();
        CharacterCards.Clear();

        for (int slot = 0; slot < config.maxSlots; slot++)
        {
            var hero = config.mercenaries?.ElementAtOrDefault(slot);
            if (UIPrefabsManager.Load<UICharacterCardView>(Const.CARDS_DIR + (hero == null ? config.emptyCardPrefab : _CardPrefabName)) is not { } card)
                continue;
            card.Object.SetParent(_Container);
            card.Init(new() { UserMercenary = hero });
            CharacterCards[slot] = card;
        }
    }

    /// <summary>Shows another party in place of the present one.</summary>
    public void UpdateMercenariesState(List<UserMercenary?>? mercenaries)
    {
        if (mercenaries == null)
            return;
        _config.mercenaries = mercenaries;
        Init(_config);
    }

    public void SetSelectedCard(int index, bool isSelected) { }

    public int GetPartyMight() => MightUtility.GetMight([.. (_config.mercenaries ?? []).OfType<UserMercenary>()]);

    public UserMercenary? GetMercenaryByIndex(int index) => _config.mercenaries?.ElementAtOrDefault(index);

    public int GetPartySize() => _config.maxMercenaries;

    public void Refresh() => Init(_config);
}

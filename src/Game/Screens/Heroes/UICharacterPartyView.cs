/*
 * Builds one card for each slot up to maxSlots, with an empty card where the list has no hero, and
 * replaces the whole row at the next Init.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows a party as a row of hero cards.</summary>
public sealed class UICharacterPartyView : UIComponentBase
{
    [Stored] private SceneObject _Container = null!;
    [Stored] private string _CardPrefabName = Const.CHARACTER_CARD_PREFAB_FILE;

    public Dictionary<int, UICharacterCardView> CharacterCards { get; } = [];

    public void Init(Config config)
    {
        foreach (var card in CharacterCards.Values)
            card.Object.Destroy();
        CharacterCards.Clear();

        for (int slot = 0; slot < config.maxSlots; slot++)
        {
            // A null list or one shorter than the slots gives null: with two heroes and three
            // slots, slot 2 gets the empty card.
            var hero = config.mercenaries?.ElementAtOrDefault(slot);
            // A card that fails to load leaves its slot out of CharacterCards.
            if (UIPrefabsManager.Load<UICharacterCardView>(Const.CARDS_DIR + (hero == null ? config.emptyCardPrefab : _CardPrefabName)) is not { } card)
                continue;
            card.Object.SetParent(_Container);
            card.Init(new() { UserMercenary = hero });
            CharacterCards[slot] = card;
        }
    }

    public sealed class Config
    {
        public List<UserMercenary?>? mercenaries;
        public int maxSlots = 3;
        public string emptyCardPrefab = "EmptyHealthCard";
    }
}

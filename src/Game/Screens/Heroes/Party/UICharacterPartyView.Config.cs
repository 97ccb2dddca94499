using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

public sealed partial class UICharacterPartyView
{
    public enum RestrictionType
    {
        None = 0,

        /// <summary>Heroes whom the running coliseum doesn't allow are marked, and its bonuses are shown.</summary>
        Coliseum = 1,
    }

    public sealed class Config
    {
        /// <summary>In slot order; null is an empty slot.</summary>
        public List<UserMercenary?>? mercenaries;

        /// <summary>An opponent's talismans. Without them each hero counts with his own.</summary>
        public List<Talisman>? userTalismans;

        public bool cardsInteractable;
        public bool IsUserMercenary = true;

        /// <summary>Slots from here on are locked.</summary>
        public int maxMercenaries = 3;

        /// <summary>How many slots are shown.</summary>
        public int maxSlots = 3;

        /// <summary>Replaces the card of the view's template, if that has one of its own.</summary>
        public string? cardPrefab;

        public string emptyCardPrefab = "EmptyHealthCard";
        public string disabledCardPrefab = "DisabledSlotCard";
        public Func<UICharacterCardView, bool>? OnCardClickOverride;

        /// <summary><see cref="RestrictionType"/> replaces the setting of the view's template.</summary>
        public bool OverrideRestrictionType;
        public RestrictionType RestrictionType;

        /// <summary>Takes the cards in place of the view's own container.</summary>
        public SceneObject? OverrrideContainer;
    }
}

namespace Brask.Sarvik.UI;

// What a hero's card shows.
public partial class UICharacterCardView
{
    /// <summary>Which bonus the label on the card tells.</summary>
    public enum BonusType
    {
        None = 0,
        Enhance = 1,
        Coliseum = 2,
    }

    public class Config : BaseCardConfig
    {
        /// <summary>How many of an idol there are.</summary>
        public int Quantity;

        /// <summary>When a support hero's cooldown ends, as a Unix timestamp.</summary>
        public double Seconds;
        public bool IsInteractible = true;
        public bool IsDisabled;

        /// <summary>Written on the card while it is disabled, translated by the screen.</summary>
        public string DisabledText = "";

        /// <summary>The card keeps it current.</summary>
        public bool IsSelected;

        /// <summary>The hero has the affinity of the one that is enhanced. The card keeps it current.</summary>
        public bool IsAffinityBonusEnabled;

        /// <summary>In percent. The card keeps it current.</summary>
        public float ColiseumBonus;

        /// <summary>Without a hero: a place in the roster that is for sale.</summary>
        public bool ShowBuySlot;

        /// <summary>Shows stars and might.</summary>
        public bool ShowEvo = true;

        /// <summary>The arena's restriction keeps the hero out.</summary>
        public bool IsInvalid;

        /// <summary>The hero rests. The containers keep it current.</summary>
        public bool IsHealing;

        /// <summary>The support hero has fought and rests until <see cref="Seconds"/>.</summary>
        public bool IsCoolDown;

        /// <summary>Only the player's own heroes show their lock.</summary>
        public bool IsUserMercenary = true;

        /// <summary>False: the first tap switches the card off.</summary>
        public bool AllowMultipleTap = true;
        public BonusType BonusType;

        /// <summary>Set by the container around the card.</summary>
        public UICharacterCardBaseView? Parent;

        /// <summary>The roster that must take no further taps once the card opens the hero's details.</summary>
        public CardCollectionController? CollectionScreen;
    }
}

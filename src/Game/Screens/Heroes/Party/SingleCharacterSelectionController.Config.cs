using Brask.Client.Model;

namespace Brask.Sarvik.UI;

public partial class SingleCharacterSelectionController
{
    public sealed class Config : WindowConfig
    {
        /// <summary>The hero now in the slot: shown on top, not in the list.</summary>
        public UserMercenary? Equipped;
        public bool IsEquippedInteractible = true;

        /// <summary>Gets the chosen card. Without it the choice goes to the context's handler.</summary>
        public Func<UICharacterCardView, bool>? Callback;

        /// <summary>Listed, but can't be chosen.</summary>
        public List<UserMercenary> MercenaryToDisable = [];
        public List<UserMercenary> MercenaryToFilterOut = [];

        /// <summary>The lowest evolution that can be chosen. Above 0, idols can be chosen too.</summary>
        public int DisabledByEvoLevel;

        /// <summary>Who is in the party can't be chosen; to be consumed, nobody whom <see cref="Managers.PartyManager.IsMercenaryNeeded"/> names.</summary>
        public bool LockMainParty;

        /// <summary>The explanation of a disabled card mentions the castle. It disables nothing.</summary>
        public bool LockCastleParty;
        public bool LockPlayerLocked;

        /// <summary>The chosen hero will be consumed, so castle defenders and heroes with talismans need a confirmation.</summary>
        public bool NeedConsumeWarnings;

        /// <inheritdoc cref="PartyManagementWindowController.Config.AllowedEvos"/>
        public List<string> AllowedEvos = [];
        public List<string> AllowedAffinities = [];
        public List<string> AllowedClasses = [];
        public List<string> AllowedRaces = [];

        /// <summary>Why the heroes of <see cref="MercenaryToDisable"/> can't be chosen, translated by the caller. Null: they are taken.</summary>
        public string? DisabledMercenaryToolTipText;

        public string NoCardText = "ID_GLOBAL_NOCARDSWARNING";
        public string NoCardButtonText = "ID_FEATURE_GACHA";

        /// <summary>Without it the button leads to the summoning.</summary>
        public Action? NoCardButtonAction;

        /// <summary>Takes the present hero out of the slot. Without it there is no button for that.</summary>
        public Action<UserMercenary>? UnequipButtonAction;

        /// <summary>Where the list stands; 1 is its top.</summary>
        public float NormalizedPosition = 1;
    }
}

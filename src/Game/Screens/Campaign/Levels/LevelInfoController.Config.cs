using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

public sealed partial class LevelInfoController
{
    public sealed class Config : WindowConfig
    {
        public ChapterLevelData? LevelData;

        /// <summary>The player's record; null if the level has never been played.</summary>
        public CampaignLevel? CampaignLevel;

        /// <summary>Whose party fights; null: the player's own.</summary>
        public IPartyProvider? PartyProvider;

        /// <summary>Its party-management provider keeps the party window in place of this screen.</summary>
        public CharacterCardContextProvider? Context;

        /// <summary>Replaces the way to the hero screens.</summary>
        public Action? OnPartyButtonClick;

        /// <summary>Translated by the opener.</summary>
        public string PartyButtonTextOverride = "";

        /// <summary>Whether a party may start; null: it must have as many heroes as the level takes.</summary>
        public Func<List<UserMercenary>, bool>? CheckValidParty;
        public bool MultipleParties;

        /// <inheritdoc cref="SupportMercenaryWidgetController.Choice"/>
        public string? SupportChoice;
    }
}

/*
 * Holds what the opener hands to the screen before a battle: the level, the player's record, the
 * party's provider and the choice of several parties.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>The screen before a battle.</summary>
public sealed class LevelInfoController : SarvikWindowController
{
    public sealed class Config : WindowConfig
    {
        public ChapterLevelData? LevelData;
        public CampaignLevel? CampaignLevel;
        public IPartyProvider? PartyProvider;
        public bool MultipleParties;
    }
}

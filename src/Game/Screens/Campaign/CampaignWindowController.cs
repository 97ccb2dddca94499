/*
 * Carries the options for opening the campaign map; the difficulty starts as "normal", both ids
 * may stay null.
 */
namespace Brask.Sarvik.UI;

/// <summary>The campaign map.</summary>
public sealed class CampaignWindowController : SarvikWindowController
{
    public sealed class Config : WindowConfig
    {
        public string? LevelID;
        public string CurrentDifficulty = "normal";
        public bool OpenLevelOnReturn;
        public string? OpenMapChapterId;
    }
}

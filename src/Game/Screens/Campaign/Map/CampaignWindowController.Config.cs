namespace Brask.Sarvik.UI;

public sealed partial class CampaignWindowController
{
    public sealed class Config : WindowConfig
    {
        /// <summary>A level whose chapter opens once the map is there, or "timed" for the daily dungeons.</summary>
        public string? LevelID;
        public string CurrentDifficulty = "normal";

        /// <summary>The opener has put the level's own window on top. The map waits until that closes.</summary>
        public bool OpenLevelOnReturn;

        /// <summary>The chapter whose button is selected on the map.</summary>
        public string? OpenMapChapterId;
    }
}

namespace Brask.Sarvik;

public partial class HubMode
{
    /// <summary>Tells the hub where the player comes from, so that it can reopen that screen.</summary>
    public sealed class HubModeConfig : BaseModeConfig
    {
        public string LevelID = "";
        public string Difficulty = "";
        public bool IsLogin;
        public string ColiseumID = "";
        public bool IsSiegeTest;
        public bool ShowPrebattleScreen;

        /// <summary>Full auto would have gone on, but the party is below the next level's recommended might.</summary>
        public bool IsTooWeakForFullAuto;

        /// <summary>The player wanted to see a replay that can't be played.</summary>
        public bool IsReplayDamaged;

        /// <summary>The finished tower battle was won.</summary>
        public bool Victory;
        public CombatModeTypes CombatModeType;
    }
}

using System.Text;

namespace Brask.Simulation;

public sealed partial class SimSkillController
{
    /// <summary>One requested or performed cast.</summary>
    public sealed class SkillConfig
    {
        public int Tick { get; set; }
        public int SkillIndex { get; set; }

        /// <summary>Which cast of a multi-cast use.</summary>
        public int SkillCount { get; set; }

        public int PersistentSpawnDelay { get; set; }
        public string SkillID { get; set; } = "";
        public FIntVector2 SourcePos { get; set; }
        public int TargetID { get; set; }
        public FIntVector2 TargetPos { get; set; }
        public FIntVector2 TargetVec { get; set; }
        public int RandomSeed { get; set; }

        /// <summary>Cast without waiting for range.</summary>
        public bool CastImmediate { get; set; }

        public bool IsUserTriggered { get; set; }
        public bool SkipPropEffects { get; set; }
        public bool SkipSendEvent { get; set; }
        public SimAgentPersistentSkill? PersisentSkillAgent { get; set; }

        public SkillConfig Clone() => throw new NotImplementedException();

        public void LogInfoToStringBuilder(StringBuilder sb) => throw new NotImplementedException();
    }
}

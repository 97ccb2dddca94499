using System.Text;

namespace Brask.Simulation;

public sealed partial class SimSkillController
{
    /// <summary>One requested or performed cast.</summary>
    public sealed class SkillConfig
    {
        /// <summary>When it was made; for a persistent cast, when its event is due.</summary>
        public int Tick { get; set; }

        public int SkillIndex { get; set; }

        /// <summary>Which cast of a multi-cast use.</summary>
        public int SkillCount { get; set; }

        /// <summary>Ticks from the cast to the spawn of its persistent skill agent.</summary>
        public int PersistentSpawnDelay { get; set; }

        public string SkillID { get; set; } = "";
        public FIntVector2 SourcePos { get; set; }

        /// <summary>0 for a cast without a target.</summary>
        public int TargetID { get; set; }

        public FIntVector2 TargetPos { get; set; }
        public FIntVector2 TargetVec { get; set; }
        public int RandomSeed { get; set; }

        /// <summary>Cast without waiting for range.</summary>
        public bool CastImmediate { get; set; }

        public bool IsUserTriggered { get; set; }
        public bool SkipPropEffects { get; set; }
        public bool SkipSendEvent { get; set; }

        [JsonIgnore] public SimAgentPersistentSkill? PersisentSkillAgent { get; set; }

        public SkillConfig Clone()
        {
            var clone = (SkillConfig)MemberwiseClone();
            clone.PersisentSkillAgent = null;
            return clone;
        }

        public void LogInfoToStringBuilder(StringBuilder sb) => sb
            .Append('[').Append(Tick).Append(", ").Append(SkillID).Append(", ").Append(IsUserTriggered)
            .Append(", ").Append(TargetID).Append(']');
    }
}

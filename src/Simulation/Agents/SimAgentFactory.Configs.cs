/*
 * Plain data from which SimAgentFactory.CreateAgent makes an agent; the class of the config
 * decides the class of the agent. Tick and Team also go into the command that
 * CreateAgentAndCommand queues.
 */
namespace Brask.Simulation;

public static partial class SimAgentFactory
{
    /// <summary>
    /// A new subclass needs its own arm in CreateAgent; without one that returns null and
    /// CreateAgentAndCommand throws.
    /// </summary>
    public abstract class Config
    {
        public AgentTypes AgentType;

        /// <summary>When the agent joins the battle.</summary>
        public int Tick;

        public int Team;
        public FIntVector2 Origin;
        public FIntVector2 Orientation;
        public int ObjectiveIndex;
        public int WaveIndex;
    }

    public class ConfigMerc : Config
    {
        /// <summary>
        /// Has no usable default, so it must be set before the agent is created.
        /// </summary>
        public SimMercenaryModle Input = null!;
        public List<SimTalismanModel>? TalismanInput;
        public AITypes AIType;
        public TargetingStyles TargetingStyle;
        public int TalentLevel;
        public string? Tag;
        public int CollisionObject;
        public bool PersistThroughRoom;
        public int EscortRange;
        public int EscortType;
        public int EscortIndex;

        /// <summary>Milliseconds; 0 forever.</summary>
        public int LifeSpan;
    }

    /// <summary>
    /// Is also a ConfigMerc, so CreateAgent has to test for it first.
    /// </summary>
    public sealed class ConfigTouch : ConfigMerc
    {
        public string? InteractableID;
        public int InteractableType;
        public bool CanDestroy;
        public int TriggerCount;
        public bool HasLoot;
        public bool LeaderOnly;
        public int LootIndex;
        public bool CanAutoTarget;
    }

    public sealed class ConfigPersistentSkill : Config
    {
        public int SourceID;
        public List<FIntVector2>? SkillPath;
        public int SkillPathSpeed;
        public string SkillID = "";
        public int SkillIndex;
        /// <summary>
        /// Starts at 1, unlike the other numbers, which are 0 unless set.
        /// </summary>
        public int Level = 1;
        public bool IsSiegeSkill;
    }
}

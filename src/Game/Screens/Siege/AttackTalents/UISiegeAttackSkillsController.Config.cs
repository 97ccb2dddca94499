using Brask.Client.Model;

namespace Brask.Sarvik.UI;

public sealed partial class UISiegeAttackSkillsController
{
    /// <summary>An attack talent as its cards show it.</summary>
    public class Config
    {
        /// <summary>Empty: no talent.</summary>
        public string TalentId = "";

        /// <summary>That of the player's castle.</summary>
        public int Level;

        /// <summary>Null: it has all its charges.</summary>
        public TalentStat? Stats;

        public int MaxCharges;

        /// <summary>"INDOOR", "OUTDOOR" or both.</summary>
        public List<string> Location = [];
    }
}

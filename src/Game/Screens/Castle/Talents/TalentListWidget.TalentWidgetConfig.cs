/*
 * Bundles a talent's castle state with, for an attack talent, the config of its siege slot. Create
 * builds it from a castle and a table row; Update later overwrites the same object in place, so
 * every holder sees the new values.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

public sealed partial class TalentListWidget
{
    /// <summary>A talent as the talent screens hand it to each other.</summary>
    public sealed class TalentWidgetConfig
    {
        /// <summary>Null for an empty slot.</summary>
        public TalentConfig? TalentData;

        /// <summary>Null for a talent that defends.</summary>
        public UISiegeAttackSkillsController.Config? AttackConfig;
        public bool IsDefenseTalent;

        public static TalentWidgetConfig Create(Castle castle, CastleTalentData talent)
        {
            var state = new TalentConfig(castle, talent.ID);
            // A defence keeps AttackConfig null, and Update relies on that to stop early.
            return talent.IsAttackTalent
                ? new() { TalentData = state, AttackConfig = CreateAttackConfig(talent, state.Level) }
                : new() { TalentData = state, IsDefenseTalent = true };
        }

        /// <summary>Takes the present level, state and charges.</summary>
        public void Update()
        {
            TalentData?.UpdateFromCastle(ServiceLocator.Require<ICastleEditManager>().LocalCastle);
            if (AttackConfig is not { } attack)
                return;
            // Copied after TalentData has been refreshed, or the slot would show the old level; 0
            // without a talent. Id, maximum charges and location stay as Create set them.
            attack.Level = TalentData?.Level ?? 0;
            attack.Stats = ServiceLocator.Require<SiegeManager>().FindTalentStat(attack.TalentId);
        }

        /// <summary>
        /// A talent without a row among the attack talents gets 0 as its maximum charges.
        /// </summary>
        private static UISiegeAttackSkillsController.Config CreateAttackConfig(CastleTalentData talent, int level) => new()
        {
            TalentId = talent.ID,
            Level = level,
            Stats = ServiceLocator.Require<SiegeManager>().FindTalentStat(talent.ID),
            MaxCharges = ServiceLocator.Require<IGamedataProvider>().Gamedata!.AttackTalents.FindByPK(talent.ID)?.Charges ?? 0,
            Location = talent.UseLocation,
        };
    }
}

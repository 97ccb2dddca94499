/*
 * Prepares a siege room from the defending player's data and registers its buffs. InitSiegeRoom
 * sets up defenders, then talents, then perks; a talent becomes a template or an entry in
 * roomBuffInfos, a perk such an entry. RegisterAllBuffs hands the entries to the buff manager, so
 * it has to come after InitSiegeRoom to include them.
 */
namespace Brask.Simulation.Dungeon;

// The defenders of another player's castle: their heroes, talents and perks.
public sealed partial class SimDungeonRoom
{
    private readonly List<SimRoomBuffInfo> roomBuffInfos = [];

    /// <summary>The defenders of a siege's room; null in every other battle.</summary>
    [JsonIgnore]
    public SimInputCreator.SiegeRoomInput? SiegeRoomInput { get; private set; }

    public void InitSiegeRoom(SimInputCreator.SiegeRoomInput input, ISimGameDataProvider provider)
    {
        SiegeRoomInput = input;
        SetupDefenders(input.Mercenaries, input.Talismans);
        SetupTalents(input.Talents);
        SetupPerks(input, provider);
    }

    /// <summary>The room's buffs take the place of those of the room before; the battle's own buffs stay.</summary>
    public void RegisterAllBuffs()
    {
        // Clearing comes first, as it would wipe the buffs registered below.
        Sim.BuffManager.ClearBuffs();
        Sim.BuffManager.RegisterBuffs(Sim.OriginalInput.Buffs);
        foreach (var buff in roomBuffInfos)
            Sim.BuffManager.RegisterBuff(buff.PropertyEffectID, buff.Level, buff.Team, buff.AIType, buff.AffinityType);
    }

    private void SetupTalents(List<SimInputCreator.TalentInput> talents)
    {
        foreach (var talent in talents)
        {
            // An empty talent slot or an unknown talent is skipped without an error.
            if (string.IsNullOrEmpty(talent.ID) || Sim.GameDataProvider.GetCastleTalentData(talent.ID) is not { } data)
                continue;
            // DataIDs and Templates are read in pairs, so the surplus of the longer list is
            // ignored: 3 and 2 entries give 2 pairs.
            int count = Math.Min(data.DataIDs.Count, data.Templates.Count);
            for (int i = 0; i < count; i++)
                SetupTalent(talent, data, data.DataIDs[i], (SimDungeon.EnemyTypes)data.Templates[i]);
        }
    }

    private void SetupTalent(
        SimInputCreator.TalentInput talent, SimCastleTalentData data, string id, SimDungeon.EnemyTypes type)
    {
        // Talents that don't use their own level count as level 1, which AddTalentBuff turns into
        // effect level 0.
        int level = data.UseTalentLevel ? talent.Level : 1;
        switch (data.TalentParseType)
        {
            case SimCastleTalentData.TALENT_TEMPLATE:
                AddTalentTemplate(talent, data, id, type, level);
                break;
            case SimCastleTalentData.TALENT_PROPERTYEFFECT:
                AddTalentBuff(data, id, type, level);
                break;
        }
    }

    /// <summary>With an affinity the identifier reads like "water:effect".</summary>
    private void AddTalentBuff(SimCastleTalentData data, string id, SimDungeon.EnemyTypes type, int level)
    {
        var affinity = SimMercenaryData.AffinityTypes.ALL;
        // The affinity is split off only if the data asks for it and a colon is present; otherwise
        // the whole id names the effect and the affinity stays ALL.
        int separator = data.ParseAffinity ? id.IndexOf(':') : -1;
        if (separator >= 0)
        {
            affinity = GetAffinityFromString(id[..separator]);
            id = id[(separator + 1)..];
        }

        // Effects count their levels from 0, talents from 1.
        roomBuffInfos.Add(new(id, level - 1, SimAgentController.OPPONENT_TEAM, GetTalentAIType(type), affinity));
    }

    /// <summary>
    /// Flee templates map to DEFENDER here, and types not listed, such as bosses, to NONE.
    /// </summary>
    private static AITypes GetTalentAIType(SimDungeon.EnemyTypes type) => type switch
    {
        SimDungeon.EnemyTypes.BASIC or SimDungeon.EnemyTypes.TEMPLATE_MONSTER => AITypes.ENEMY,
        SimDungeon.EnemyTypes.TEMPLATE_MERC => AITypes.DEFENDER_LEADER,
        SimDungeon.EnemyTypes.TEMPLATE_TOWER => AITypes.TOWER,
        SimDungeon.EnemyTypes.TEMPLATE_CATAPULT => AITypes.CATAPULT,
        SimDungeon.EnemyTypes.TEMPLATE_FLEE => AITypes.DEFENDER,
        _ => AITypes.NONE,
    };

    private void SetupPerks(SimInputCreator.SiegeRoomInput input, ISimGameDataProvider provider)
    {
        // Perks go in directly at effect level 0; a room without section data or perks adds
        // nothing.
        foreach (string perk in provider.GetCastleSectionData(input.RoomID)?.BattlePerks ?? [])
            roomBuffInfos.Add(new(perk, 0, SimAgentController.OPPONENT_TEAM, AITypes.NONE, SimMercenaryData.AffinityTypes.ALL));
    }
}

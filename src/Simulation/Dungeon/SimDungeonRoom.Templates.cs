/*
 * Stores prepared enemies that wave creation later copies into its template slots. Arena opponents
 * wait in a queue and are used up one by one, while siege defenders and talent units sit in lists
 * looked up by enemy type. Both stores have to be filled before InitWaves, because slots are
 * filled there and not when a wave starts.
 */
namespace Brask.Simulation.Dungeon;

// Templates: other players' heroes and what their talents call, waiting for places in the waves.
public sealed partial class SimDungeonRoom
{
    private readonly List<SimTemplateList> talentTemplates = [];
    private readonly Queue<SimWaveEnemy> coliseumEnemies = new();

    /// <summary>Every room of an arena meets the same opponents.</summary>
    public void InitColiseum(SimInputCreator.ColiseumInput input) => SetupColiseumDefenders(input.Mercenaries, input.Talismans);

    public SimWaveEnemy? GetTemplate(SimDungeon.EnemyTypes type) => GetTemplateList(talentTemplates, type)?.GetTemplate();

    /// <summary>
    /// Returns the first list of the type, or null. A second list of the same type would never be
    /// found, so AddTalentTemplate looks here before it adds one.
    /// </summary>
    public static SimTemplateList? GetTemplateList(List<SimTemplateList> lists, SimDungeon.EnemyTypes type) =>
        lists.Find(list => list.EnemyType == type);

    private void SetupColiseumDefenders(List<SimMercenaryModle> heroes, List<List<SimTalismanModel>> talismans)
    {
        for (int i = 0; i < heroes.Count; i++)
            coliseumEnemies.Enqueue(CreateDefender(heroes[i], talismans, i));
    }

    private void SetupDefenders(List<SimMercenaryModle> heroes, List<List<SimTalismanModel>> talismans)
    {
        // Without heroes no list is added, so GetTemplate returns null for this type and siege
        // slots that ask for it stay empty.
        if (heroes.Count == 0)
            return;
        var defenders = new SimTemplateList(SimDungeon.EnemyTypes.TEMPLATE_MERC, 1);
        for (int i = 0; i < heroes.Count; i++)
            defenders.Templates.Add(CreateDefender(heroes[i], talismans, i));
        talentTemplates.Add(defenders);
    }

    /// <summary>
    /// Heroes and talismans are paired by index; a hero beyond the end of the talisman lists gets
    /// none.
    /// </summary>
    private SimWaveEnemy CreateDefender(SimMercenaryModle hero, List<List<SimTalismanModel>> talismans, int index) => new(
        hero,
        index < talismans.Count ? talismans[index] : [],
        GetEvolution(hero.EvoId),
        Sim.GameDataProvider.GetIsAwakendAsInt(hero.GID));

    private void AddTalentTemplate(
        SimInputCreator.TalentInput talent, SimCastleTalentData data, string id, SimDungeon.EnemyTypes type, int level)
    {
        var list = GetTemplateList(talentTemplates, type);
        if (list == null)
        {
            // The first talent of a type sets the list's template count; later ones only add their
            // template.
            list = new(type, data.TemplateCount);
            talentTemplates.Add(list);
        }

        var template = new SimWaveEnemy();
        template.WorldState.ID = id;
        template.WorldState.Level = level;
        template.WorldState.UseAffinity = data.ParseAffinity;
        // Talent levels start at 1 and the lookup at 0, so level 1 asks for entry 0.
        template.WorldState.Mods = data.ModsByLevel(talent.Level - 1, 100);
        template.WorldState.TalentLevel = talent.Level;
        list.Templates.Add(template);
    }
}

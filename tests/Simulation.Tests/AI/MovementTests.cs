/*
 * Checks where heroes move when they keep their distance, dodge, flee a skill or find no room.
 * Each test starts a battle, lets it settle for some ticks, then forces positions or sends a
 * command and runs on before measuring. Foes that must stay put get a move speed of zero and no
 * basic skills.
 */
namespace Brask.Tests.AI;

public class MovementTests
{
    private const int Ally = 1001;

    /// <summary>An archer 150 units away from a foe with a reach of 350; it gives ground until the foe is 300 away.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Archers_keep_their_distance_from_foes_that_fight_others(bool isAttacked, bool keepsDistance)
    {
        var archer = Duels.CreateFighter(1000, 1);
        archer.Data.Range = 450;
        archer.Data.RangeType = (int)SimMercAgentRegisters.RangeTypes.RANGED;
        // The foe can neither walk nor strike, so a change in distance is the archer's doing.
        var data = SampleBattles.Smallest().GameData
            .Mercenary("archer", archer)
            .Mercenary("foe", Duels.CreateFighter(Duels.FoeHealth, 1, moveSpeed: 0) with { BasicSkillIDs = [] })
            .Dungeon("d1", """[{"p":"room","l":"p1","v":[{"id":0,"e":[{"id":"foe","x":9,"y":9}]}]}]""");
        var battle = Duels.Start(data, input => input.PlayerInput.Mercenaries[0].GID = "archer");
        battle.Run(80);
        battle.Sim.SetAutoControl(1, 1, 0);
        var (hero, foe) = (battle.Get(Duels.Hero), battle.Get(Duels.Foe));
        // Placed only after the first 80 ticks, so that the opening moves can't spoil the starting
        // distance.
        hero.SetPosition(foe.GetPosition() - new FIntVector2(0, 150));
        foe.CanAttack = false;
        foe.SetCombatTarget(isAttacked ? hero : null);

        battle.Run(200);

        // The comparison works both ways: an archer that is attacked must still be nearer than 300
        // at the end.
        Assert.Equal(keepsDistance, hero.CombatTargetDistance >= 300);
    }

    [Fact]
    public void A_dodge_carries_the_leader_ahead_and_protects_it()
    {
        var battle = Duels.Create((9, 9));
        var hero = battle.Get(Duels.Hero);
        battle.Sim.AddSystemCommand(new SimCommand_UseDodge(battle.Sim.TotalTicks, Duels.Hero));

        battle.Run(5);
        Assert.True(hero.DodgeController.DodgeMoving);
        battle.RunUntil(() => !hero.DodgeController.Dodging);

        // The length is measured from the origin, where the hero starts, so it equals the distance
        // of the dodge.
        Assert.Equal(500, hero.GetPosition().Magnitude.IntValue);
        // The protection outlasts the movement itself.
        Assert.True(hero.DodgeController.DodgeInvulnerableTimer > 0);
    }

    [Fact]
    public void Allies_step_out_of_a_skill_that_is_about_to_strike()
    {
        var battle = StartWithAlly(SampleBattles.Smallest().GameData).Run(25);
        var ally = battle.Get(Ally);
        var danger = ally.GetPosition();

        // No skill is cast; the ally is only warned, so its reaction is tested alone.
        ally.EnemySkillIncoming(danger, 1000);
        battle.Run(30);

        Assert.True(FIntVector2.Distance(danger, ally.GetPosition()) > 100);
    }

    /// <summary>The nearest free place lies under somebody who can't be pushed away.</summary>
    [Fact]
    public void An_ally_who_cannot_reach_a_free_place_goes_on_fighting()
    {
        // Speed zero and a weight of 999 make the giant the immovable body, and its radius of 200
        // covers much of the ground around it.
        var giant = Duels.CreateFighter(Duels.FoeHealth, 1, moveSpeed: 0) with { BasicSkillIDs = [] };
        (giant.Data.Radius, giant.Data.Weight, giant.Data.Collision) = (200, 999, true);
        var data = SampleBattles.Smallest().GameData
            .Mercenary("giant", giant)
            .Dungeon("d1", """[{"p":"room","l":"p1","v":[{"id":0,"e":[{"id":"giant","x":9,"y":9}]}]}]""");
        var battle = StartWithAlly(data).Run(70);
        var place = battle.Get(Duels.Foe).GetPosition() + new FIntVector2(0, 300);
        battle.Get(Duels.Hero).SetPosition(place + new FIntVector2(0, 100));
        battle.Get(Ally).SetPosition(place);

        battle.Run(200);

        // Attacks show that the ally didn't spend the whole time trying to reach its place.
        Assert.True(battle.TicksOf(SimEventTypes.ATTACK, Ally).Count > 1);
    }

    /// <summary>
    /// Adds a second mercenary of the same kind before the battle starts; it becomes agent 1001.
    /// The empty talisman entry goes in along with it.
    /// </summary>
    private static TestBattle StartWithAlly(SampleGameData data) => Duels.Start(data, input =>
    {
        input.PlayerInput.Mercenaries.Add(new() { ID = "h2", GID = "hero", Rarity = 1, EvoId = "evo_1", Level = 1 });
        input.PlayerInput.Talismans.Add([]);
    });
}

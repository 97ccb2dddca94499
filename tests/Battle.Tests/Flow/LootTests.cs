/*
 * Checks how loot is shown and handed over. The first two tests give the battle a list of granted
 * loot and broadcast LOOT_OPEN with an index into it, while the last one opens a reward chest
 * without a battle.
 */
using Brask.Client;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.Battle;

public sealed class LootTests : BattleTest
{
    [Fact]
    public void A_loot_index_that_the_server_did_not_grant_is_logged()
    {
        var config = Config();
        config.Loot = [new()];
        Enter(config);

        // The list has one entry, so 0 is its last valid index and 1 must be logged.
        Sim.EventReceiver.BroadcastEvent(new(null, SimEventTypes.LOOT_OPEN, new SimEvent.SimEventArgInt { Value = 1 }));
        Assert.EndsWith("Index=1; Data count=1", Assert.Single(Errors));
    }

    [Fact]
    public void The_items_of_a_drop_are_named_one_after_the_other()
    {
        var config = Config();
        // The same item with two amounts lets the texts " ×2" and " ×7" tell which one is on show.
        config.Loot = [new() { Items = [new("item_potion_small", 2), new("item_potion_small", 7)] }];
        Enter(config, SimSystem.AutoControlStates.MANUAL);

        var dropper = Sim.AgentController.GetLeaderAgentForTeam(SimAgentController.PLAYER_TEAM);
        Sim.EventReceiver.BroadcastEvent(new(dropper, SimEventTypes.LOOT_OPEN, new SimEvent.SimEventArgInt { Value = 0 }));
        Play(() => Shows(" ×2"), maxSeconds: 1);
        Assert.False(Shows(" ×7") || Shows("item_potion"));
        Play(() => Shows(" ×7"), maxSeconds: 1);
    }

    [Fact]
    public void A_chest_hands_its_rewards_over_once()
    {
        var chest = new SceneObject("chest").Add<ClickableRewardChest>();
        var data = new RewardChestBase.RewardChestData { Stage = new SceneObject("stage") };
        List<List<IConsumable>> handedOver = [];
        chest.Init(data);

        // The first call wins: a second opening or a late intro must never reach its callback, or
        // rewards could be given twice.
        chest.Open(handedOver.Add);
        chest.Open(_ => Assert.Fail("Opened twice"));
        chest.Intro(() => Assert.Fail("Dropped in after it was opened"));
        Assert.Empty(handedOver);
        // The rewards come at the end of the opening, not within the call to Open.
        Frame(240);
        Assert.Same(data.Rewards, Assert.Single(handedOver));
        Assert.Equal("chest_bronze", data.ChestID);
    }
}

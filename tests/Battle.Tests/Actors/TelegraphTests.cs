/*
 * Checks that a knockdown also ends the timing of the telegraph it interrupts, so that the next
 * telegraph gets its full time.
 */
using Brask.Simulation;

namespace Brask.Tests.Battle;

public sealed class TelegraphTests : ActorTest
{
    [Fact]
    public void A_telegraph_after_an_interrupted_one_shows_for_its_whole_time()
    {
        EnterAndHold();
        var telegraph = new SimEvent.SkillTelegraphInfo("ember_slash", skillIndex: 0, maxTime: 1000, position: default);
        Post(Leader, SimEventTypes.TELEGRAPH_SKILL, telegraph);
        Frame(40);
        Post(Leader, SimEventTypes.KNOCKDOWN_START);
        Post(Leader, SimEventTypes.TELEGRAPH_SKILL, telegraph);
        Frame(40);
        // This is 80 frames after the first telegraph, whose leftover timer would have ended it by
        // now.
        Assert.True(Leader.TelegraphingSkill);
        Frame(40);
        Assert.False(Leader.TelegraphingSkill);
    }
}

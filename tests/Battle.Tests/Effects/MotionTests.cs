/*
 * Checks that two movers, TransformHelper and QuickLerp, end exactly on their goal when frames are
 * long or an earlier motion used another loop mode. Each test starts a motion, runs coarse frames
 * and reads the transform of Target.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Tests.Battle;

public sealed class MotionTests : EffectTest
{
    [Theory]
    [InlineData(TransformHelper.LoopMode.ONCE, 0)]
    [InlineData(TransformHelper.LoopMode.PINGPONG, 0.75f)]
    [InlineData(TransformHelper.LoopMode.LOOP, 0.25f)]
    [InlineData(TransformHelper.LoopMode.CLAMPATEND, 1)]
    public void TranslateTo_arrives_whatever_ran_before(TransformHelper.LoopMode before, float expectedX)
    {
        var helper = Target.Add<TransformHelper>();
        (helper.translationCurve, helper.translateWrapMode, helper.endTranslation) = (Curve.Linear, before, Vector3.UnitX);
        // The expected values fit 1.25 s on the curve, five steps after the first frame: ping-pong
        // gives 2 - 1.25 = 0.75 and loop 1.25 - 1 = 0.25.
        Frame(6, 0.25);
        Assert.Equal(expectedX, Target.Transform.LocalPosition.X);

        helper.TranslateTo(new(0, 4, 0));
        Frame(5, 0.25);

        Assert.Equal((false, new Vector3(0, 4, 0)), (helper.IsTranslating, Target.Transform.LocalPosition));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.3f)]
    public void A_drop_lands_once_even_in_long_frames(float seconds)
    {
        new SceneObject("ticks").Add<GameTickManager>();
        int landings = 0;
        Target.Add<QuickLerp>().Initialize(Vector3.UnitX, seconds, 5, isHorde: true, () => landings++);
        // One frame of 0.3 s is as long as the longer flight, and the frames left over must not
        // report a second landing.
        Frame(4, 0.3);
        Assert.Equal((1, Vector3.UnitX, Vector3.One), (landings, Target.Transform.WorldPosition, Target.Transform.LocalScale));
    }
}

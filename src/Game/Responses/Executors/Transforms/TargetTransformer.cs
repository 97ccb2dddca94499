/*
 * Init stores the data and the start pose, OnStart stores the start time, and OnFrame then
 * computes each enabled part afresh from that pose. Nothing builds on the previous frame, so
 * rounding errors do not add up.
 */
using System.Numerics;
using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Plays one <see cref="TransformExecutorData"/> on its object in real time, then removes itself.</summary>
public sealed class TargetTransformer : Component
{
    private TransformExecutorData data = new();
    private double startTime;
    private Vector3 startPos;
    private Quaternion startRot;
    private Vector3 startScale;

    public void Init(TransformExecutorData animation) =>
        (data, startPos, startRot, startScale) = (animation, Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale);

    protected override void OnStart() => startTime = Clock.RealNow;

    protected override void OnFrame()
    {
        // With a time of 2, half a second gives 0.25. A time of 0 or less gives 1, so the end pose
        // is set in the first frame and the component goes. The last t may pass 1, such as 1.05.
        float t = data.time > 0 ? (float)(Clock.RealNow - startTime) / data.time : 1;
        if (data.useTranslate)
            Transform.LocalPosition = startPos + new Vector3(data.translateX.At(t), data.translateY.At(t), data.translateZ.At(t));
        if (data.useScale)
            Transform.LocalScale = startScale * new Vector3(data.scaleX.At(t), data.scaleY.At(t), data.scaleZ.At(t));
        if (data.useRotation)
            Transform.LocalRotation = Angles.FromEuler(new(data.rotateX.At(t), data.rotateY.At(t), data.rotateZ.At(t))) * startRot;
        if (t >= 1)
            Destroy();
    }
}

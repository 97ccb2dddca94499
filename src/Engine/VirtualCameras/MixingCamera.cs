namespace Engine;

/// <summary>Blends the virtual cameras on its child objects, which never go live themselves.</summary>
public sealed class MixingCamera : VirtualCamera
{
    /// <summary>The weight of each child, in order. Without any, the first child is shown.</summary>
    public List<float> Weights { get; set; } = [1];

    private protected override CameraPose Place(float aspect, bool jumps)
    {
        CameraPose? mix = null;
        float weight = 0;
        for (int i = 0; i < Object.Children.Count && i < Weights.Count; i++)
        {
            if (Weights[i] <= 0 || Object.Children[i].Get<VirtualCamera>() is not { IsActive: true } camera)
                continue;
            camera.Update(aspect);
            weight += Weights[i];
            mix = mix is { } before ? CameraPose.Lerp(before, camera.Pose, Weights[i] / weight) : camera.Pose;
        }
        return mix ?? base.Place(aspect, jumps);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        ((MixingCamera)copy).Weights = [.. Weights];
    }
}

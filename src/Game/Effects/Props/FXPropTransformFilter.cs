using Brask.Sarvik;
using Brask.Simulation;

/// <summary>Authored mesh swaps by battle event. Nothing acts on them.</summary>
public sealed class FXPropTransformFilter : CharacterPipelinePrefabFilter
{
    public List<FXPropTransformInfo> propTransformList = [];

    public sealed class FXPropTransformInfo
    {
        public SimEventTypes eventType = SimEventTypes.HIT;
        public string offRenderMesh = "";
        public string onRenderMesh = "";
    }
}

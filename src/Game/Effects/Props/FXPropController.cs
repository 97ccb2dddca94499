using Brask;
using Engine;

/// <summary>Lists the parts of a character, such as its weapon, that effects may hide and show.</summary>
public sealed class FXPropController : Component
{
    public List<FXPropState> propList = [];

    public List<bool> storeState { get; } = [];

    public void RestorePropStates()
    {
        foreach (var prop in propList)
            prop.propEnable |= prop.RendererMain != null;
    }

    public void StorePropStates()
    {
        storeState.Clear();
        foreach (var prop in propList)
            if (prop.RendererMain is { } renderer && renderer.Enabled != prop.propEnable)
                storeState.Add(renderer.Enabled);
    }

    // Not on creation: code that adds the controller fills its list afterwards.
    protected override void OnStart()
    {
        if (BraskBootParams.HasAppLaunched && propList.Count == 0)
            Destroy();
    }

    protected override void OnLateFrame()
    {
        foreach (var prop in propList)
            prop.Apply();
    }

    public sealed record FXPropState
    {
        public Transform? propTransform;
        public bool propEnable = true;

        /// <summary>The visibility also applies to the renderers below the prop.</summary>
        public bool propChildUpdate;

        public Renderer? RendererMain => propTransform?.Object.Get<Renderer>();

        internal void Apply()
        {
            if (RendererMain is not { } main || main.Enabled == propEnable)
                return;
            main.Enabled = propEnable;
            if (!propChildUpdate)
                return;
            List<Renderer> childRenderer = [];
            main.GetAllInChildren(childRenderer);
            foreach (var child in childRenderer)
                child.Enabled = propEnable;
        }
    }
}

using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The summoning stage.</summary>
public sealed class GachaMainController : Component
{
    private bool isOn;

    public bool InGachaMode() => isOn;

    public void ToggleGachaMode(bool active)
    {
        isOn = active;

        // The stage has no screens yet, so there would be no way back.
        if (active)
            HubMode.ShowHubMode(new());
    }

    protected override void OnCreate() => ServiceLocator.Register(this);

    protected override void OnDestroy() => ServiceLocator.Unregister(this);
}

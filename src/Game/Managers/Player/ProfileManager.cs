using Brask.Client;
using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>A connection listener without behaviour. The boot waits for it to be connected, like for any other.</summary>
public sealed class ProfileManager : ClientListener
{
    private static ProfileManager? _instance;

    public static ProfileManager? Instance => _instance.Live();

    protected override void OnCreate()
    {
        _instance = this;
        base.OnCreate();
    }
}

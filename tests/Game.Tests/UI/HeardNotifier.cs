using Brask.Sarvik.UI;

namespace Brask.Tests.UI;

/// <summary>A notification that stays until the test lets it go.</summary>
public sealed class HeardNotifier : BaseNotifier
{
    public sealed class Config(string name) : BaseConfig
    {
        public string Name { get; } = name;
    }

    public static List<string> Playing { get; } = [];

    public override void PlayNotification(BaseConfig config)
    {
        base.PlayNotification(config);
        Playing.Add(((Config)config).Name);
    }
}

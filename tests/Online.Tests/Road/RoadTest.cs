using Brask.Client;
using Brask.Client.Model;
using Brask.Sarvik.Managers;
using Brask.Server;
using Brask.Tests.Boot;

namespace Brask.Tests.Road;

/// <summary>A sensible player without money. He acts only through the buttons of the screens, which he also looks at for his decisions.</summary>
public abstract partial class RoadTest(PlayerPreset player) : NewPlayerTest(player)
{
    private static readonly Diary diary = new(Environment.GetEnvironmentVariable("ROAD"));

    protected static List<UserMercenary> Heroes => Get<MercenaryManager>().UserMercenaries.Mercenaries!;

    protected static DateTimeOffset Now => EasyTimer.Time.GetUtcNow();

    protected static void Note(string text) => diary.Write(text);

    protected void Visit(string place)
    {
        GoHome();
        Tap(place);
        Settle();
    }

    /// <summary>The game stays open meanwhile.</summary>
    protected void StayInHub(TimeSpan time)
    {
        GoHome();
        Frame(seconds: time.TotalSeconds);
        Frame(30, seconds: 0.25);
        Settle();
    }
}

using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.App;

/// <summary>The window, whatever is to be seen in it.</summary>
public static class GameRun
{
    public static void Start(string title, Action open) => EngineHost.Run(new()
    {
        Title = title,
        Start = () =>
        {
            EngineLog.Connect();
            open();
        },
    });
}

using Brask.Pellam;
using Brask.Sarvik.Sample;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.App;

/// <summary>A yard to walk and fight in, without any rules of the game.</summary>
public static class RoomRun
{
    public static void Start() => EngineHost.Run(new() { Title = "Sarvik room", Start = Open });

    private static void Open()
    {
        EngineLog.Connect();
        SampleBoot.StartWithSound("Battle");
        Screen.Samples = 4;
        SampleRoom.Open();
    }
}

using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Hub;

public abstract class HubTest(PlayerPreset player = PlayerPreset.Veteran) : OnlineTest(player, inHub: true)
{
    protected static WindowController? Front => WindowsManager.Instance!.GetTopWindowConfig()?.winController;

    /// <summary>Waits until a window of that class is in front and takes input.</summary>
    protected T UntilFront<T>() where T : WindowController
    {
        Until(() => Front is T { IsClosing: false } && !ScreenState.IsLoading, $"{typeof(T).Name} in front");
        Frame(30);
        return Assert.IsAssignableFrom<T>(Front);
    }

    /// <summary>The cells that lists show. Those that are not needed wait far outside the screen.</summary>
    protected static List<T> FindCells<T>() where T : Component => Scenes.All<T>().FindAll(cell => cell.Transform.WorldPosition.X < 90_000);
}

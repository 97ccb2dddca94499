using Brask.Server;
using Engine;

namespace Brask.Tests.Hub;

public abstract class HubTest(PlayerPreset player = PlayerPreset.Veteran) : OnlineTest(player, inHub: true)
{
    /// <summary>The cells that lists show. Those that are not needed wait far outside the screen.</summary>
    protected static List<T> FindCells<T>() where T : Component => Scenes.All<T>().FindAll(cell => cell.Transform.WorldPosition.X < 90_000);
}

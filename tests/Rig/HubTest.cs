using Brask.Server;

namespace Brask.Tests;

/// <summary>A prepared player in the hub, from where a test opens the screen that it is about.</summary>
public abstract class HubTest(PlayerPreset player = PlayerPreset.Veteran) : OnlineTest(player, inHub: true);

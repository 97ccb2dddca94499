/*
 * Starts tests in the hub, as a veteran unless told otherwise.
 */
using Brask.Server;

namespace Brask.Tests.Hub;

public abstract class HubTest(PlayerPreset player = PlayerPreset.Veteran) : OnlineTest(player, inHub: true);

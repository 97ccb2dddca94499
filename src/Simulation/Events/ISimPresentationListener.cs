namespace Brask.Simulation;

/// <summary>
/// A listener on the simulation's own bridge that only shows the battle. Its exceptions are logged and don't keep the
/// tick's other events from their listeners.
/// </summary>
public interface ISimPresentationListener : ISimEventListener;

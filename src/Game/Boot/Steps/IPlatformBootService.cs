namespace Brask;

/// <summary>Prepares what only one platform needs.</summary>
public interface IPlatformBootService : IBootService;

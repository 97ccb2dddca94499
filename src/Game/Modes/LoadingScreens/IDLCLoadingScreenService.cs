namespace Brask.Sarvik;

/// <summary>Covers the screen while content is downloaded.</summary>
public interface IDLCLoadingScreenService : ILoadingScreenService;

namespace Brask;

/// <summary>Puts the foundation on the boot object: assets, connection, game data, texts and time.</summary>
public interface ICoreBootService : IBootService;

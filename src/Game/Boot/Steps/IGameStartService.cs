namespace Brask;

/// <summary>Enters the first game mode.</summary>
public interface IGameStartService : IBootService;

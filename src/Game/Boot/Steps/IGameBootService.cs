namespace Brask;

/// <summary>Finds the server, plays the intro and asks for consent.</summary>
public interface IGameBootService : IBootService;

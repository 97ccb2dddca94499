namespace Brask;

/// <summary>Signs the player in and fetches the game data and the player's state.</summary>
public interface IOnlineServices : IBootService;

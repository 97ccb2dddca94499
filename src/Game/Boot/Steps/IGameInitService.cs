namespace Brask;

/// <summary>Creates the managers and services of a session.</summary>
public interface IGameInitService : IBootService;

namespace Brask.Client.Model;

/// <summary>What a message says.</summary>
public interface IPayload;

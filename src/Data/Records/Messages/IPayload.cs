namespace Brask.Client.Model;

/// <summary>The content of a message.</summary>
public interface IPayload;

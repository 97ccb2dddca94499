namespace Brask.Server;

/// <summary>Binds a handler's parameter to the request's whole body instead of one of its members.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class BodyAttribute : Attribute;

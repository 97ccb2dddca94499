namespace ZorvSDK.Core;

/// <summary>A check of a parameter, with the message for a value that fails it.</summary>
public sealed record ParameterValidatorCondition(ConditionalExpression Expression, string ExceptionMessage);

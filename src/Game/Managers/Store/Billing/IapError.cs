/// <summary>The failure of a billing call.</summary>
/// <param name="Code">The publisher's error code, or -1 for a malformed reply.</param>
public sealed record IapError(int Code, string Message);

/*
 * Pairs an id with an audio event, which may be null.
 */
namespace Brask;

public sealed record AudioBankInfo
{
    public string id { get; init; } = "";

    public AudioEvent? audioEvent { get; init; }
}

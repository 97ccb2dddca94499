/*
 * Carries a message's three texts, already formatted, to SampleMessageCell.
 */
namespace Brask.Sarvik.UI;

internal sealed record SampleMessage(string Author, string Time, string Words);

/*
 * A plain record, filled through a card's field or from a data file.
 */
namespace Engine.Tests.Templates;

public sealed record HeroParts
{
    public Mark? Icon;
    public string Title = "";
}

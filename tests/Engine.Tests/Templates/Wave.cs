/*
 * Holds data in public fields, which count in record equality.
 */
namespace Engine.Tests.Templates;

public sealed record Wave
{
    public string Foe = "";
    public int Count = 1;
    public Mark? Flag;
}

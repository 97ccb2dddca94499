namespace Brask.Server;

/// <summary>How dangerous an opponent is whom the server offers: three of four fights are to be won, two of three, or every second.</summary>
internal enum Risk
{
    Low,
    Even,
    High,
}

namespace Brask.Server;

/// <summary>The player's records that travel beside a result.</summary>
[Flags]
public enum EnvelopeParts
{
    None = 0,
    User = 1,
    Stat = 2,
    Inventory = 4,
}

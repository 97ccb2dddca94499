namespace Engine;

/// <summary>How the machine reaches the network.</summary>
public enum Reachability
{
    None,

    /// <summary>Over a carrier, where data may cost money.</summary>
    Mobile,

    /// <summary>Over a cable or a wireless network.</summary>
    Local,
}

namespace Engine;

/// <summary>The kind of network connection.</summary>
public enum Reachability
{
    None,

    /// <summary>Mobile data, which may be metered.</summary>
    Mobile,

    /// <summary>Wired or Wi-Fi.</summary>
    Local,
}

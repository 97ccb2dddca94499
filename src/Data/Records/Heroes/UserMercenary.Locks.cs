/*
 * Keeps the player's lock and the castle's lock independently in one dictionary that is read from
 * and written to JSON, so releasing one leaves the other in place.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

// A locked hero is never used up.
public sealed partial class UserMercenary
{
    public enum LOCKTYPE
    {
        USER = 0,
        CASTLE = 1,
    }

    /// <summary>
    /// Keyed by the LOCKTYPE names, so renaming a member breaks the match with stored locks. A
    /// missing dictionary or key means unlocked.
    /// </summary>
    [JsonProperty("locked")] private Dictionary<string, bool>? _locked;

    /// <summary>The player locked the hero.</summary>
    [JsonIgnore]
    public bool Locked
    {
        get => IsLocked(LOCKTYPE.USER);
        set => SetLock(LOCKTYPE.USER, value);
    }

    /// <summary>The hero defends the castle.</summary>
    [JsonIgnore]
    public bool CastleEquipped
    {
        get => IsLocked(LOCKTYPE.CASTLE);
        set => SetLock(LOCKTYPE.CASTLE, value);
    }

    private bool IsLocked(LOCKTYPE type) => _locked?.GetValueOrDefault(type.ToString()) ?? false;

    private void SetLock(LOCKTYPE type, bool locked)
    {
        if (locked)
            (_locked ??= [])[type.ToString()] = true;
        else
            _locked?.Remove(type.ToString());
    }
}

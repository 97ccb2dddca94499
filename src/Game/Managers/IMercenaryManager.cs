/*
 * Looks up one of the player's heroes by id; both id and result may be null.
 */
using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's heroes.</summary>
public interface IMercenaryManager
{
    UserMercenary? GetUserMercenaryById(string? id);
}

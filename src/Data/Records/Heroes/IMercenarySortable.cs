namespace Brask.Client.Model;

/// <summary>An entry that represents a hero in filtered and sorted lists.</summary>
public interface IMercenarySortable
{
    UserMercenary GetUserMercenary();
}

namespace Brask.Client.Model;

/// <summary>Stands for a hero in lists that are filtered and sorted.</summary>
public interface IMercenarySortable
{
    UserMercenary GetUserMercenary();
}

using Brask.Client.Model;

namespace Brask.Pellam.Services;

public interface IUserStatProvider
{
    /// <summary>Null before the server's first response.</summary>
    UserStat? UserStat { get; set; }

    bool Initialized { get; }
}

using Brask.Client.Model;

namespace Brask.Pellam.Services;

public interface IUserStatProvider
{
    /// <summary>Nothing before the server's first answer.</summary>
    UserStat? UserStat { get; set; }

    bool Initialized { get; }
}

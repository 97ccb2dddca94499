using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class ReplayService
{
    public void Save(Replay replay, Action<ResponseError?, Replay?> callback) => callback(ResponseError.Aborted(), null);
}

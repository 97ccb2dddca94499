using Brask.Client;

namespace Brask.Sarvik.Managers;

// Asking the clan to shorten a rest, and helping others. A request answers its message id; the request itself is pushed.
public sealed partial class GuildManager
{
    public void RequestPodHelp(string mercId, Action<ResponseError?, string?>? callback) => Run(() => Service.RequestPodHelp(mercId), callback, id => id);

    public void RequestColiseumHelp(string mercId, Action<ResponseError?, string?>? callback) => Run(() => Service.RequestColiseumHelp(mercId), callback, id => id);

    public Task<string?> RequestAttackTalentHelp(string talentId) => Service.RequestAttackTalentHelpAsync(talentId);

    public void HelpPod(string messageId, Action<ResponseError?>? callback) => Run(() => Service.HelpPod(messageId), callback);

    public void HelpColiseum(string messageId, Action<ResponseError?>? callback) => Run(() => Service.HelpColiseum(messageId), callback);

    public Task HelpAttackTalent(string messageId) => Service.HelpAttackTalentsAsync(messageId);
}

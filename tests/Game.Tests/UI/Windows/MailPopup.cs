/*
 * Serves ScreenPlumbingTests as a window whose server calls stay open until the test answers them.
 * Claim puts the answer callback into Requests; invoking it with an error or a value leads to an
 * entry in Outcomes.
 */
using Brask.Client;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI;

/// <summary>A popup with a listener and a server call that the test answers by hand.</summary>
public sealed class MailPopup : SarvikWindowController
{
    public const string PATH = "Tests/MailPopup", MAIL_ARRIVED = "MAIL_ARRIVED";

    public Label _Sender = null!;
    public ButtonBaseController _Claim = null!;

    public List<Action<ResponseError?, string?>> Requests { get; } = [];

    public List<string> Outcomes { get; } = [];

    [Handler]
    public void Claim() => CallServer<string>(Requests.Add, Outcomes.Add, error => Outcomes.Add(error.message));

    /// <summary>
    /// Throws while the call is being started, so no callback exists that could end it later.
    /// </summary>
    public void CallWithoutManager() => CallServer(_ => throw new InvalidOperationException());

    protected override void OnStart()
    {
        base.OnStart();
        Listen<string>(MAIL_ARRIVED, sender => _Sender.Text = sender);
    }
}

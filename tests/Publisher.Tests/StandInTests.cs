using ZorvSDK.Base;
using ZorvSDK.Base.BackupAuth;
using ZorvSDK.Base.SecondaryAuth;
using ZorvSDK.Core;
using ZorvSDK.StandIn;

namespace ZorvSDK.Tests;

/// <summary>Calls that only the stand-in answers, each through the whole bridge.</summary>
public sealed class StandInTests : SdkTest, IDeviceUI
{
    private static ZorvPush Push => ZorvPush.Instance;
    private static ZorvBackupAuth BackupAuth => ZorvBackupAuth.Instance;
    private static ZorvSecondaryAuth SecondaryAuth => ZorvSecondaryAuth.Instance;

    private static readonly (Action<ZorvCallback> Call, int Domain, Func<IMessageBody, object?> Answer)[] Operations =
    [
        (done => Push.RegisterDeviceToken(null, done), 503, reply => reply as ReplyRegisterDeviceToken),
        (Push.UnregisterDeviceToken, 504, reply => reply as ReplyUnregisterDeviceToken),
        (Push.GetDeviceTokenInfo, 505, reply => ((ReplyGetDeviceTokenInfo)reply).Options),
        (done => Push.UpdateDeviceTokenOptions([], done), 506, reply => reply as ReplyUpdateDeviceTokenOptions),
        (done => Push.RegisterLocalNotificationWithInterval(1, 60, "t", "m", "i", null, done), 507, reply => reply as ReplyRegisterLocalNotificationWithInterval),
        (done => Push.RegisterLocalNotificationWithCalendar(1, DateTime.Now, "t", "m", "i", null, done), 508, reply => reply as ReplyRegisterLocalNotificationWithCalendar),
        (done => Push.UnregisterLocalNotification(1, done), 509, reply => reply as ReplyUnregisterLocalNotification),

        (done => BackupAuth.StartBackupAuthRegistration(AuthType.Sms, [], done), 1801, reply => ((ReplyStartBackupAuthRegistration)reply).Session),
        (done => BackupAuth.FinishBackupAuthRegistration(AuthType.Sms, [], "s", done), 1802, reply => ((ReplyFinishBackupAuthRegistration)reply).TokenId),
        (done => BackupAuth.StartBackupAuthAuthentication(AuthType.Sms, [], done), 1803, reply => ((ReplyStartBackupAuthAuthentication)reply).Session),
        (done => BackupAuth.FinishBackupAuthAuthentication(AuthType.Sms, [], "s", done), 1804, reply => ((ReplyFinishBackupAuthAuthentication)reply).TokenId),
        (BackupAuth.GetAuthTypes, 1805, reply => ((ReplyGetAuthTypes)reply).AuthTypes),
        (done => BackupAuth.GetAuthTypeInfo(AuthType.Sms, done), 1808, reply => ((ReplyGetAuthTypeInfo)reply).AuthTypeInfo),

        (done => SecondaryAuth.RegisterDevice("t", "a", done), 1701, reply => ((Base.SecondaryAuth.ReplyRegisterDevice)reply).DeviceId),
        (done => SecondaryAuth.AuthenticateDevice("s", done), 1702, reply => reply as ReplyAuthenticateDevice),
        (done => SecondaryAuth.UnregisterDevice([], done), 1703, reply => reply as Base.SecondaryAuth.ReplyUnregisterDevice),
        (SecondaryAuth.GetDevices, 1704, reply => ((ReplyGetDevices)reply).Devices?.Single().DeviceId),
        (done => SecondaryAuth.StartSecondaryAuthAuthentication("a", done), 1705, reply => ((ReplyStartSecondaryAuthAuthentication)reply).SessionId),
        (done => SecondaryAuth.FinishSecondaryAuthAuthentication("s", done), 1706, reply => ((ReplyFinishSecondaryAuthAuthentication)reply).Token),
        (done => SecondaryAuth.UpdateDeviceAlias("d", "a", done), 1707, reply => reply as ReplyUpdateDeviceAlias),
    ];

    [Fact]
    public void Every_call_gets_its_answer()
    {
        AndroidJavaClass.DeviceSdk = new StandInDevice(this);
        Assert.All(Operations, row =>
        {
            Replies.Clear();
            row.Call(Replies.Add);
            Until(() => Replies.Count > 0);
            var reply = Assert.Single(Replies);
            Assert.True(reply.IsSucceed, $"{reply}");
            Assert.NotNull(row.Answer(reply.Data));
        });

        Assert.NotNull(Push.GetDeviceToken());
        Assert.NotNull(SecondaryAuth.GetDeviceId());
        Assert.Empty(Push.PopNotifications());
    }

    [Fact]
    public void Every_call_gets_its_failure()
    {
        DeviceResult = _ => throw new InvalidOperationException("why");
        Assert.All(Operations, row =>
        {
            Replies.Clear();
            row.Call(Replies.Add);
            Assert.Equal((row.Domain, 100100, "why"), (TheError().Domain, TheError().Code, TheError().Message));
        });
        Assert.Null(Push.GetDeviceToken());
        Assert.Null(SecondaryAuth.GetDeviceId());
    }

    Task<bool> IDeviceUI.ConfirmAccount(AuthProviderCode provider) => Task.FromResult(true);

    Task<bool> IDeviceUI.ConfirmPayment(string goodsName, string price) => Task.FromResult(true);

    void IDeviceUI.ShowHelpDesk()
    {
    }

    string IDeviceUI.Translate(string textId) => textId;
}

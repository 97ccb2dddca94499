/*
 * Registers the device's push token and schedules or cancels local notifications through the
 * device SDK. The methods with a callback build a request with their own error domain, add the
 * parameters and send it under the name of a device method; the answer is read into the record
 * type given to Request. The token and the held notification are instead returned directly to the
 * caller. Both scheduling methods add their id and time and then leave the shared parameters and
 * the sending to SendNotification.
 */
using System.Globalization;
using Newtonsoft.Json;
using ZorvSDK.Base.Internal;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The device's push token, and its local notifications.</summary>
public sealed class ZorvPush : SdkSingleton<ZorvPush>
{
    /// <returns>Null if the call failed.</returns>
    public string? GetDeviceToken() => Query(
        Request(ErrorDomain.GET_DEVICE_TOKEN), () => CallJavaMethod<string>("getDeviceToken"), needsSdkInitialized: false);

    public void RegisterDeviceToken(Dictionary<string, object?>? options, ZorvCallback? callback)
    {
        var request = Request<ReplyRegisterDeviceToken>(ErrorDomain.REGISTER_DEVICE_TOKEN, callback);
        // The options are turned into a dictionary of texts first, so values of other types do not
        // go out as they are.
        request.OptParam("options", Utils.ConvertToStringStringDictionary(options));
        SendParams(request, "registerDeviceToken");
    }

    public void UnregisterDeviceToken(ZorvCallback? callback) =>
        Send(Request<ReplyUnregisterDeviceToken>(ErrorDomain.UNREGISTER_DEVICE_TOKEN, callback), "unregisterDeviceToken");

    public void GetDeviceTokenInfo(ZorvCallback? callback) =>
        Send(Request<ReplyGetDeviceTokenInfo>(ErrorDomain.GET_DEVICE_TOKEN_INFO, callback), "getDeviceTokenInfo");

    public void UpdateDeviceTokenOptions(Dictionary<string, object?>? options, ZorvCallback? callback)
    {
        var request = Request<ReplyUpdateDeviceTokenOptions>(ErrorDomain.UPDATE_DEVICE_TOKEN_OPTIONS, callback);
        // Unlike in RegisterDeviceToken, the options go through Param and not OptParam, and are
        // not turned into texts here.
        request.Param(options);
        SendParams(request, "updateDeviceTokenOptions");
    }

    /// <param name="notificationId">The id with which <see cref="UnregisterLocalNotification"/> cancels it.</param>
    public void RegisterLocalNotificationWithInterval(
        int notificationId, int intervalSeconds, string title, string message, string iconName, Dictionary<string, object?>? options,
        ZorvCallback? callback)
    {
        var request = Request<ReplyRegisterLocalNotificationWithInterval>(ErrorDomain.REGISTER_LOCAL_NOTIFICATION_WITH_INTERVAL, callback);
        request.Param(notificationId);
        // The delay must be at least 1 second; 0 does not mean "show at once".
        request.Param(intervalSeconds).GreaterThan(0);
        SendNotification(request, "registerLocalNotificationWithInterval", title, message, iconName, options);
    }

    /// <summary>
    /// Schedules for a point in time instead of a delay. The same id cancels it through
    /// UnregisterLocalNotification.
    /// </summary>
    public void RegisterLocalNotificationWithCalendar(
        int notificationId, DateTime scheduledTime, string title, string message, string iconName, Dictionary<string, object?>? options,
        ZorvCallback? callback)
    {
        var request = Request<ReplyRegisterLocalNotificationWithCalendar>(ErrorDomain.REGISTER_LOCAL_NOTIFICATION_WITH_CALENDAR, callback);
        request.Param(notificationId);
        // Checks the time while it is still a DateTime, because the next parameter is only its
        // text.
        request.CheckParam(scheduledTime);
        // The text has whole seconds and ends in the UTC offset, such as +09:00; a time of
        // unspecified kind gets the offset of the device's own time zone. The invariant culture
        // keeps the separators and the Gregorian year whatever language is set; a culture with the
        // Thai Buddhist calendar would write a year 543 higher.
        request.Param("scheduledTime", scheduledTime.ToString("yyyy-MM-ddTHH:mm:sszzz", CultureInfo.InvariantCulture)).NotEmptyString();
        SendNotification(request, "registerLocalNotificationWithCalendar", title, message, iconName, options);
    }

    public void UnregisterLocalNotification(int notificationId, ZorvCallback? callback)
    {
        var request = Request<ReplyUnregisterLocalNotification>(ErrorDomain.UNREGISTER_LOCAL_NOTIFICATION, callback);
        request.Param(notificationId);
        SendParams(request, "unregisterLocalNotification");
    }

    /// <summary>Does the same as <see cref="GetNotificationsFromNative"/>: the device keeps its notification.</summary>
    public List<ZorvNotification> PopNotifications() => GetNotificationsFromNative();

    /// <returns>The notification that the device holds, if any.</returns>
    public List<ZorvNotification> GetNotificationsFromNative()
    {
        // A null answer becomes an empty text, so Parse never gets null. The call stands outside
        // the try: a failure of the call itself is not caught here, only unreadable JSON is.
        string json = CallJavaMethod<string>("getNotification") ?? "";
        try
        {
            // The spread copies the items into a list of the base type, because a List of
            // AndroidNotification cannot be returned as a List of ZorvNotification.
            return [.. AndroidNotification.ConvertsFrom(SdkJson.Parse(json))];
        }
        catch (JsonException error)
        {
            Utils.DebugLog($"The device holds no readable notification: {error.Message}");
            return [];
        }
    }

    /// <summary>Does nothing on this platform.</summary>
    public void ClearNotificationsFromNative()
    {
    }

    /// <summary>
    /// Adds what both kinds of schedule have in common and then sends. The id and the time must
    /// already be in the request, because it goes out at the end of this method.
    /// </summary>
    private void SendNotification(
        ApiManager request, string method, string title, string message, string iconName, Dictionary<string, object?>? options)
    {
        request.Param(title).NotEmptyString();
        request.Param(message).NotEmptyString();
        request.Param(iconName).NotEmptyString();
        request.OptParam(options);
        SendParams(request, method);
    }
}

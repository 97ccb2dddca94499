/*
 * Reads buckets and their objects with GET requests under the app token. Most methods build a path
 * and let the generic Get turn the answer into a reply record. GetMultipleBucketObjects reads its
 * answer itself, because the platform's list lacks the names and AddNames has to put them back
 * first.
 */
using Newtonsoft.Json.Linq;
using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>Reads the platform's cloud storage without the device SDK. Offsets count from 0.</summary>
public sealed class Storage
{
    private const string BucketsPath = "storage/v1.0/buckets";

    public void GetBucket(string bucketName, ZorvCallback? callback) => Get<ReplyGetBucket>(PathOf(bucketName), callback);

    public void GetBuckets(int offset, int count, ZorvCallback? callback) =>
        Get<ReplyGetBuckets>($"{BucketsPath}?offset={offset}&count={count}", callback);

    public void GetBucketObject(string bucketName, string objectName, ZorvCallback? callback) =>
        Get<ReplyGetBucketObject>($"{PathOf(bucketName)}/objects/{Uri.EscapeDataString(objectName)}", callback);

    public void GetBucketObjects(string bucketName, int offset, int count, ZorvCallback? callback) =>
        Get<ReplyGetBucketObjects>($"{PathOf(bucketName)}/objects?offset={offset}&count={count}", callback);

    public void GetMultipleBucketObjects(List<BucketObjectName> bucketObjectNames, ZorvCallback? callback)
    {
        // One pair of names for each object, in list order, which AddNames relies on later.
        // Escaping keeps a "&" or "=" inside a name from splitting the query, and a null name is
        // sent as empty text.
        var query = bucketObjectNames.Select(name =>
            $"bucket_name={Uri.EscapeDataString(name.BucketName ?? "")}&object_name={Uri.EscapeDataString(name.ObjectName ?? "")}");
        // A failed answer is passed on untouched, since it holds an error and no list of values.
        Get($"{BucketsPath}/objects;multi?{string.Join('&', query)}", (isSuccess, answer) => callback?.Invoke(DeviceAnswers.Read(
            () => new HttpReply<ReplyGetMultipleBucketObjects>().ResultToReply(isSuccess, isSuccess ? AddNames(bucketObjectNames, answer) : answer),
            default)));
    }

    /// <summary>The platform sends only the values, in the order of the names. One that is missing is null.</summary>
    private static string AddNames(List<BucketObjectName> names, string answer)
    {
        // The cast throws if the answer is no array.
        var values = (JArray)SdkJson.Parse(answer);
        // Names and values are paired by position: with two names and one value, the second object
        // gets null. Values beyond the last name are dropped.
        return SdkJson.Write(new
        {
            objects = names.Select((name, i) => new { object_name = name.ObjectName, bucket_name = name.BucketName, value = values.ElementAtOrDefault(i) }),
        });
    }

    /// <summary>
    /// Escaped so that the name stays one segment: "a/b" becomes "a%2Fb".
    /// </summary>
    private static string PathOf(string bucketName) => $"{BucketsPath}/{Uri.EscapeDataString(bucketName)}";

    private static void Get<T>(string path, ZorvCallback? callback) where T : IHttpMessageBody, new() => Get(path, ZorvHttp.ReplyTo<T>(callback));

    private static void Get(string path, ZorvHttp.ResponseAction action) =>
        ZorvHttp.Instance.GET(path, JWTHeader.Create(AccessTokenType.App), action, UriType.API);
}

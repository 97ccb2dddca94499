/*
 * Reads buckets and their objects from the cloud storage through the device SDK. Each public
 * method builds a request with its own error domain and reply type and adds its parameters; the
 * answer comes through the callback. The two methods that list by page hand their request to
 * SendPage, which checks the page and sends.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>Reads the platform's cloud storage: named buckets of named texts. Offsets count from 0.</summary>
public sealed class ZorvStorage : SdkSingleton<ZorvStorage>
{
    public void GetBucket(string bucketName, ZorvCallback? callback)
    {
        var request = Request<ReplyGetBucket>(ErrorDomain.GET_BUCKET, callback);
        request.Param(bucketName).NotEmptyString();
        SendParams(request, "getBucket");
    }

    public void GetBuckets(int offset, int count, ZorvCallback? callback) =>
        SendPage(Request<ReplyGetBuckets>(ErrorDomain.GET_BUCKETS, callback), "getBuckets", offset, count);

    public void GetBucketObject(string bucketName, string objectName, ZorvCallback? callback)
    {
        var request = Request<ReplyGetBucketObject>(ErrorDomain.GET_BUCKET_OBJECT, callback);
        request.Param(bucketName).NotEmptyString();
        request.Param(objectName).NotEmptyString();
        SendParams(request, "getBucketObject");
    }

    /// <summary>
    /// The bucket name is added before SendPage, because SendPage sends the request.
    /// </summary>
    public void GetBucketObjects(string bucketName, int offset, int count, ZorvCallback? callback)
    {
        var request = Request<ReplyGetBucketObjects>(ErrorDomain.GET_BUCKET_OBJECTS, callback);
        request.Param(bucketName).NotEmptyString();
        SendPage(request, "getBucketObjects", offset, count);
    }

    /// <summary>
    /// Each address has its own bucket name, so one request can ask for objects of several buckets.
    /// The reply holds the values as BucketObject items.
    /// </summary>
    public void GetMultipleBucketObjects(List<BucketObjectName> bucketObjectNames, ZorvCallback? callback)
    {
        var request = Request<ReplyGetMultipleBucketObjects>(ErrorDomain.GET_MULTIPLE_BUCKET_OBJECTS, callback);
        request.Param(bucketObjectNames);
        SendParams(request, "getMultipleBucketObjects");
    }

    /// <summary>
    /// Adds the page as the last parameters and sends. Offset 0 with count 1 is the smallest page
    /// allowed; offset -1 or count 0 is refused.
    /// </summary>
    private void SendPage(ApiManager request, string method, int offset, int count)
    {
        request.Param(offset).GreaterThanOrEqual(0);
        request.Param(count).GreaterThan(0);
        SendParams(request, method);
    }
}

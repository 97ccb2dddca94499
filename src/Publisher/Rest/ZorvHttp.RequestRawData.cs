using System.Globalization;
using System.Text;

namespace ZorvSDK.Core;

public sealed partial class ZorvHttp
{
    /// <summary>One request. Two are equal if their ids are.</summary>
    public record struct RequestRawData : IEqualityComparer<RequestRawData>
    {
        private static int id;

        public RequestRawData(
            HTTPMethodType methodType, string path, JWTHeader jwtHeader, IEnumerable<KeyValuePair<string, object?>>? keyValuePairs,
            UriType uriType, ResponseAction action)
        {
            ID = id = id == int.MaxValue ? 1 : id + 1;
            MethodType = methodType;
            Path = path;
            JWTHeader = jwtHeader;
            KeyValuePairs = keyValuePairs;
            UriType = uriType;
            Action = action;
        }

        public enum Status
        {
            IsReady,
            IsRequesting,
            IsDone,
        }

        public int ID { get; set; }

        public HTTPMethodType MethodType { get; set; }

        /// <summary>Relative to the server's address. It may contain a query.</summary>
        public string Path { get; set; }

        public JWTHeader JWTHeader { get; set; }

        /// <summary>The query of a GET or the JSON body of a POST.</summary>
        public IEnumerable<KeyValuePair<string, object?>>? KeyValuePairs { get; set; }

        public UriType UriType { get; set; }

        public ResponseAction Action { get; set; }

        /// <summary>Marks the request that renews the session. It doesn't wait for the renewal.</summary>
        public bool IsForSessionUpdating { get; set; }

        /// <summary>The session was renewed for it once, so it isn't renewed again.</summary>
        internal bool IsRepeated { get; set; }

        public readonly bool Equals(RequestRawData other) => ID == other.ID;

        public override readonly int GetHashCode() => ID;

        public readonly bool Equals(RequestRawData x, RequestRawData y) => x.Equals(y);

        public readonly int GetHashCode(RequestRawData obj) => obj.GetHashCode();

        /// <summary>Signs the request, so call it right before sending.</summary>
        public readonly HttpRequestMessage CreateToEngineWebRequest()
        {
            var baseUri = Instance.GetBaseUri(UriType) ?? throw new NotSetServerUrlException("NOT_SET_SERVER_URL");
            bool isPost = MethodType == HTTPMethodType.POST;
            string reference = MethodType == HTTPMethodType.GET && KeyValuePairs != null ? $"{Path.TrimEnd('/')}?{Query()}" : Path;
            string body = isPost && KeyValuePairs != null ? SdkJson.Write(new OrderedDictionary<string, object?>(KeyValuePairs)) : "{}";

            string authorization = JWTHeader.GetAuthorizationString();

            var request = new HttpRequestMessage(isPost ? HttpMethod.Post : HttpMethod.Get, new Uri(baseUri, reference))
            {
                Content = new StringContent(body, Encoding.UTF8, "application/json"),
            };
            request.Headers.Add("Accept", "application/json");
            request.Headers.Add("Authorization", authorization);
            return request;
        }

        private readonly string Query() => string.Join('&', KeyValuePairs!.Select(pair => pair.Value is null
            ? throw new InvalidParameterException($"'{pair.Key}' has no value")
            : $"{pair.Key}={Uri.EscapeDataString(Convert.ToString(pair.Value, CultureInfo.InvariantCulture) ?? "")}"));
    }
}

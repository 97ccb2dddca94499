using Newtonsoft.Json;

namespace Brask;

public sealed partial class ManifestInfo
{
    /// <summary>One downloadable file. Its paths are relative to the content folder.</summary>
    [JsonObject(MemberSerialization.OptIn)]
    public sealed record ManifestAsset
    {
        /// <summary>What a new player needs first.</summary>
        public const string CoreTag = "DLC_Core";

        public const string GameTag = "DLC_Game";

        /// <summary>Listed and counted, but never fetched.</summary>
        public const string NoneTag = "DLC_None";

        private const ulong MaxStatedSize = 1UL << 40;

        /// <summary>With the player's own folder before them, longer ones are refused by some disks.</summary>
        private const int MaxPathLength = 120;

        [JsonProperty("download_asset_id")] public string download_asset_id { get; init; } = "";

        /// <summary>The usable file. It differs from the fetched one only for gzip entries.</summary>
        [JsonProperty("uncompressed_asset_id")] public string uncompressed_asset_id { get; init; } = "";

        /// <summary>A version stamp: it is compared, never computed.</summary>
        [JsonProperty("asset_crc")] public uint assetCRC { get; init; }

        /// <summary>SHA-256 in lower-case hex: in the manifest that of the download, in a sidecar that of the file as it is stored.</summary>
        [JsonProperty("sha256")] public string? Hash { get; init; }

        /// <summary>In a sidecar, the length of the file as it is stored.</summary>
        [JsonProperty("uncompressed_asset_size")] public ulong uncompressed_asset_size { get; init; }

        [JsonProperty("download_asset_size")] public ulong download_asset_size { get; init; }

        [JsonProperty("dlc_tag")] public string dlcTag { get; init; } = "";

        public bool IsGzip => download_asset_id.Contains(".gz");

        /// <summary>While a gzip file is expanded, both files are on the disk.</summary>
        public ulong BytesRequired => uncompressed_asset_size + (IsGzip ? download_asset_size : 0);

        /// <summary>
        /// No form of the file may grow beyond it, from the transfer to the unpacked bundle. It is far above any real one, but
        /// in proportion to what the player has agreed to download.
        /// </summary>
        internal long MaxFileSize => (16L << 20) + 8 * (long)LargestSize;

        public string BundleName => Path.GetFileNameWithoutExtension(uncompressed_asset_id);

        /// <summary>Whether its sizes can be added up, and its files lie in the content folder.</summary>
        internal bool IsSafe =>
            LargestSize <= MaxStatedSize && (dlcTag == NoneTag || (IsInsideFolder(download_asset_id) && IsInsideFolder(uncompressed_asset_id)));

        private ulong LargestSize => Math.Max(uncompressed_asset_size, download_asset_size);

        private static bool IsInsideFolder(string path) =>
            path.Length <= MaxPathLength && path.AsSpan().IndexOfAny('\\', ':', '\0') < 0 && path.Split('/').All(part => part.Trim('.', ' ').Length > 0);
    }
}

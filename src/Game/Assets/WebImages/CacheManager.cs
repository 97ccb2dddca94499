/*
 * Stores each image as a PNG named by the SHA-256 hash of its key, so saving and loading must pass
 * exactly the same text. Creation prepares the folder and trims it once; if the folder can't be
 * used, the cache turns itself off and both operations do nothing. Images saved later aren't
 * counted until the next start, so the folder can outgrow the limit meanwhile.
 */
using System.Security.Cryptography;
using System.Text;
using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>A disk cache for downloaded images.</summary>
public sealed class CacheManager : Component
{
    private const string FOLDER = "CachedImages";

    private static CacheManager? _instance;

    private string directoryPath = "";

    public static CacheManager? Instance => _instance.Live();

    public bool cacheEnabled { get; private set; } = true;

    /// <summary>The number of images kept between runs.</summary>
    public int cacheSize { get; set; } = 10;

    /// <param name="filename">Any text, such as the image's address.</param>
    public void SaveTextureToCache(Texture tex, string filename)
    {
        if (!cacheEnabled)
            return;
        // A failed write is only logged, so the caller carries on with the texture it already has.
        try
        {
            AtomicFile.Write(GetPath(filename), tex.ToPng());
        }
        catch (Exception failure)
        {
            LogManager.LogError("CacheManager: Unable to write texture to cache " + failure.Message);
        }
    }

    /// <returns>Null when the image is not there or damaged.</returns>
    public Texture? LoadTexture(string filename)
    {
        // A missing file is an ordinary miss and isn't logged, unlike one that can't be read.
        if (!cacheEnabled || !File.Exists(GetPath(filename)))
            return null;
        try
        {
            return Texture.ReadUntrusted(File.ReadAllBytes(GetPath(filename)), filename);
        }
        catch (Exception failure)
        {
            LogManager.LogError("CacheManager: Could not load texture! " + failure.Message);
            return null;
        }
    }

    protected override void OnCreate()
    {
        _instance = this;
        directoryPath = Path.Combine(Device.Current.CacheFolder, FOLDER);
        try
        {
            Directory.CreateDirectory(directoryPath);
            Purge();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            cacheEnabled = false;
            LogManager.LogError("CacheManager: Unable to access CachedImages folder, cache disabled");
        }
    }

    private void Purge()
    {
        // Ordered by last write, not last use: loading an image doesn't renew it. With a cacheSize
        // of 10 and 13 files, the three oldest go.
        var files = new DirectoryInfo(directoryPath).GetFiles().OrderByDescending(file => file.LastWriteTimeUtc);
        foreach (var file in files.Skip(cacheSize))
        {
            LogManager.LogError("CacheManager: Purging: " + file.Name);
            // Caught per file, so that one that can't be deleted neither stops the others nor
            // reaches OnCreate, which would disable the cache.
            try
            {
                file.Delete();
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                LogManager.LogError($"CacheManager: {file.Name} stays: {failure.Message}");
            }
        }
    }

    /// <summary>
    /// URLs come from a server: the path must stay inside the folder, and equal file names from different URLs must not
    /// collide.
    /// </summary>
    private string GetPath(string filename) =>
        Path.Combine(directoryPath, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(filename))) + ".png");
}

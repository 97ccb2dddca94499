using System.Security.Cryptography;
using System.Text;

namespace Brask.Pellam;

/// <summary>Encrypts strings for local storage. Each is bound to its name, so values can't be swapped.</summary>
public sealed class TextVault(byte[] key)
{
    private const int NonceSize = 12;
    private const int TagSize = 16;

    /// <returns>Base64 of nonce, tag and ciphertext. It differs on every call.</returns>
    public string Lock(string name, string text)
    {
        byte[] plain = Encoding.UTF8.GetBytes(text);
        byte[] locked = new byte[NonceSize + TagSize + plain.Length];
        var nonce = locked.AsSpan(0, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(key, TagSize);
        cipher.Encrypt(
            nonce, plain, locked.AsSpan(NonceSize + TagSize), locked.AsSpan(NonceSize, TagSize),
            Encoding.UTF8.GetBytes(name));
        return Convert.ToBase64String(locked);
    }

    /// <returns>Null if the value was tampered with or encrypted with another key.</returns>
    public string? Open(string name, string lockedText)
    {
        try
        {
            byte[] locked = Convert.FromBase64String(lockedText);
            if (locked.Length < NonceSize + TagSize)
                return null;
            byte[] plain = new byte[locked.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(key, TagSize);
            cipher.Decrypt(
                locked.AsSpan(0, NonceSize), locked.AsSpan(NonceSize + TagSize), locked.AsSpan(NonceSize, TagSize),
                plain, Encoding.UTF8.GetBytes(name));
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            return null;
        }
    }
}

using System.Text;

namespace ZorvSDK.Lib;

/// <summary>The stream cipher that the token service speaks. One object serves one direction of one connection.</summary>
public sealed class RC4
{
    private readonly byte[] state = [.. Enumerable.Range(0, 256).Select(value => (byte)value)];
    private byte i;
    private byte j;

    public RC4(ReadOnlySpan<byte> key)
    {
        byte swap = 0;
        for (int index = 0; index < state.Length; index++)
        {
            swap += (byte)(state[index] + key[index % key.Length]);
            (state[index], state[swap]) = (state[swap], state[index]);
        }
    }

    /// <summary>Goes on where the last call ended.</summary>
    public byte[] Encrypt(ReadOnlySpan<byte> data)
    {
        byte[] result = new byte[data.Length];
        for (int index = 0; index < data.Length; index++)
        {
            j += state[++i];
            (state[i], state[j]) = (state[j], state[i]);
            result[index] = (byte)(data[index] ^ state[(byte)(state[i] + state[j])]);
        }
        return result;
    }

    /// <summary>The same operation as <see cref="Encrypt(ReadOnlySpan{byte})"/>.</summary>
    public byte[] Decrypt(ReadOnlySpan<byte> data) => Encrypt(data);

    /// <returns>Base64.</returns>
    public string Encrypt(string text) => Convert.ToBase64String(Encrypt(Encoding.Unicode.GetBytes(text)));

    public string Decrypt(string base64) => Encoding.Unicode.GetString(Decrypt(Convert.FromBase64String(base64)));
}

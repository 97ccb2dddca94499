using Engine;

namespace Brask;

/// <summary>A set of sounds that is loaded with a part of the game.</summary>
public sealed class AudioBank : Component
{
    public List<AudioBankInfo> audiobankList = [];
}

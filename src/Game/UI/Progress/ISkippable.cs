namespace Brask.Sarvik.UI;

/// <summary>Something that moves and needn't be waited for.</summary>
public interface ISkippable
{
    string SkipId { get; }

    bool IsPlaying();

    void Skip();
}

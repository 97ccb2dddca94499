namespace Brask.Pellam.ExecutorSystem;

/// <summary>Refers to an asset by path and identifier.</summary>
public record struct AssetLinkage(string path, string guid);

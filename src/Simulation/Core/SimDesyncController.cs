/*
 * Finds out whether battles fed with the same commands have drifted apart. SimManager registers
 * each battle as a hash provider and calls CheckDesync after a finished tick. That stores a fresh
 * hash per provider, and only if they differ does CreateReport fetch the full state texts of two
 * of them, so agreement costs no more than the hashes.
 */
namespace Brask.Pellam.Sim;

/// <summary>Compares battles that should be the same.</summary>
public sealed class SimDesyncController(SimDesyncController.HashMode currentHashMode)
{
    private readonly List<HashProviderData> hashProviders = [];

    public enum HashMode
    {
        /// <summary>Hashes only the most important numbers.</summary>
        Quick = 1,

        /// <summary>Compares the whole state as text.</summary>
        Complex = 2,
    }

    /// <summary>Replaces an earlier provider of the same id.</summary>
    public void AddHashProvider(string id, ISimHashStateProvider provider)
    {
        // A restored battle returns under its old id; the one it replaces must go, or it would
        // still be compared.
        hashProviders.RemoveAll(known => known.Id == id);
        hashProviders.Add(new() { Id = id, HashStateProvider = provider });
    }

    public ISimHashStateProvider? GetSimHashProvider(string id) =>
        hashProviders.Find(provider => provider.Id == id)?.HashStateProvider;

    public SimDesyncReport? CheckDesync(int tick)
    {
        // A single battle has nothing to be compared with.
        if (hashProviders.Count < 2)
            return null;
        foreach (var provider in hashProviders)
        {
            provider.CurrentHash = currentHashMode == HashMode.Quick
                ? provider.HashStateProvider.GetSimHash()
                : provider.HashStateProvider.GetSimStateHash();
        }
        return AllAgree() ? null : CreateReport(tick);
    }

    private bool AllAgree()
    {
        foreach (var provider in hashProviders)
        {
            // Comparing with the first is enough: if all equal it, they equal each other.
            if (provider.CurrentHash != hashProviders[0].CurrentHash)
                return false;
        }
        return true;
    }

    private SimDesyncReport CreateReport(int tick)
    {
        var most = hashProviders[0];
        HashProviderData? least = null;
        int max = int.MinValue;
        int min = int.MaxValue;
        foreach (var provider in hashProviders)
        {
            // Hashes A, A, B give the counts 1, 1, 2, so the third is the odd one out.
            int disagreeing = CountDisagreeing(provider);
            // The first provider always enters here, as no count is below 0. On equal counts the
            // earlier one stays, so of two battles the first is reported as most and the second as
            // least.
            if (disagreeing > max)
            {
                most = provider;
                max = disagreeing;
            }
            else if (disagreeing < min)
            {
                least = provider;
                min = disagreeing;
            }
        }
        // Not null here: providers with the same hash share a count, and if all hashes differ all
        // counts are equal, so the counts can't rise at every step and some provider reaches the
        // second branch.
        least!.CurrentState = least.HashStateProvider.GetState();
        most.CurrentState = most.HashStateProvider.GetState();
        return new()
        {
            Tick = tick,
            DesyncSystemsCount = hashProviders.Count,
            TotalSystemsCount = hashProviders.Count,
            DesyncJsonStringIndex = FindDifferIndex(least.CurrentState, most.CurrentState),
            LeastDissagre = new() { Id = least.Id, StateJson = least.CurrentState },
            MostDissagre = new() { Id = most.Id, StateJson = most.CurrentState },
        };
    }

    private int CountDisagreeing(HashProviderData provider)
    {
        int count = 0;
        foreach (var other in hashProviders)
        {
            if (other.CurrentHash != provider.CurrentHash)
                count++;
        }
        return count;
    }

    /// <summary>The index of the first different character; -1 for equal texts.</summary>
    public static int FindDifferIndex(string s1, string s2)
    {
        int length = Math.Min(s1.Length, s2.Length);
        for (int i = 0; i < length; i++)
        {
            if (s1[i] != s2[i])
                return i;
        }
        // One text is the start of the other: "abc" and "abcd" differ at 3.
        return s1.Length == s2.Length ? -1 : length;
    }

    private sealed class HashProviderData
    {
        public required string Id;
        public required ISimHashStateProvider HashStateProvider;
        public long CurrentHash;
        public string CurrentState = "";
    }
}

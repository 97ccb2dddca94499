using System.Collections;
using Newtonsoft.Json.Serialization;

namespace Brask.Pellam;

/// <summary>
/// Drops the nulls of a list of records while it is read, since they would only fail much later. Lists of strings and of
/// lists keep theirs: they can be positional, such as a hero's talisman slots.
/// </summary>
/// <param name="recordType">Only lists of this type and its subclasses are cleaned.</param>
public class NullEntryResolver(Type recordType) : DefaultContractResolver
{
    protected override JsonArrayContract CreateArrayContract(Type objectType)
    {
        var contract = base.CreateArrayContract(objectType);
        if (contract.CollectionItemType is { IsValueType: false } item && item != typeof(object)
            && item.IsAssignableTo(recordType) && !item.IsAssignableTo(typeof(IEnumerable)))
        {
            contract.OnDeserializedCallbacks.Add(static (list, _) => RemoveNulls(list as IList));
        }
        return contract;
    }

    private static void RemoveNulls(IList? list)
    {
        if (list is null || list.IsFixedSize)
            return;
        for (int i = list.Count - 1; i >= 0; i--)
        {
            if (list[i] is null)
                list.RemoveAt(i);
        }
    }
}

using Hushery.Engine;

/// <summary>Secret texts by id, oldest first, under one storage key. Every change is on disk when it returns.</summary>
internal sealed class StoredMap(string storageKey)
{
    private OrderedDictionary<string, string> entries = [];
    private bool isLoaded;

    /// <summary>Without what an earlier run stored, until the first load or change.</summary>
    public IReadOnlyDictionary<string, string> Entries => entries;

    // Else the first change of a run would be saved over what the last run left.
    private OrderedDictionary<string, string> Loaded
    {
        get
        {
            if (!isLoaded)
                Load();
            return entries;
        }
    }

    /// <summary>A stored text that can't be read changes nothing.</summary>
    public void Load()
    {
        isLoaded = true;
        if (KeyValueStore.GetProtected(storageKey) is { Length: > 0 } text && JsonHelper.JsonToObject<OrderedDictionary<string, string?>>(text) is { } stored)
            entries = new(stored.Select(entry => KeyValuePair.Create(entry.Key, entry.Value ?? "")));
    }

    public bool Has(string id) => Loaded.ContainsKey(id);

    public void Set(string id, string text)
    {
        Loaded[id] = text;
        Save();
    }

    public void Remove(string id)
    {
        if (Loaded.Remove(id))
            Save();
    }

    public void Save()
    {
        KeyValueStore.SetProtected(storageKey, JsonHelper.ObjectToJson(Loaded));
        KeyValueStore.Flush();
    }
}

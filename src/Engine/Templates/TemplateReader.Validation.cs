namespace Engine;

// The final steps, after the tree is built.
internal sealed partial class TemplateReader
{
    /// <summary>Records what this template exposes, including what its root inherits from a nested template.</summary>
    private void Describe()
    {
        var info = TemplateInfo.Of(root);
        if (nested.TryGetValue(root, out var inherited))
        {
            info.Slot = inherited.Slot;
            info.Open.AddRange(inherited.Open);
        }
        if (slotOfFile is not null)
            info.Slot = TemplateInfo.IndexPathTo(slotOfFile, root);
        foreach (var (inner, offered) in nested)
            if (inner != root)
                info.Nested.Add((TemplateInfo.IndexPathTo(inner, root), offered));
        foreach (var (target, setting) in opened)
            foreach (string word in Values.Words(setting.Value))
            {
                var names = word.Split('=');
                info.Open.Add(new(names[0], TemplateInfo.IndexPathTo(target, root), names[^1]));
                if (ContentErrors.AreCollected)
                    CheckOpened(target, names[^1], setting);
            }
    }

    /// <summary>Validates an exposed attribute here, so that the error isn't reported in the first file that uses it.</summary>
    private void CheckOpened(SceneObject target, string attribute, SetAttribute setting)
    {
        try
        {
            if (char.IsLower(attribute[0]))
                ExpectObject(attribute);
            else if (nested.GetValueOrDefault(target)?.Open.Exists(open => open.Name == attribute) != true)
                GetOwner(target, attribute);
        }
        catch (FormatException e)
        {
            setting.Report(e.Message);
        }
    }

    /// <summary>Only for the content test: at run time a component may well fill its fields itself.</summary>
    private void CheckFilled()
    {
        foreach (var (component, from, at) in added)
            foreach (var member in StoredMembers.Of(component.GetType()))
                if (member.Get(component) is null && !member.MayBeNull)
                    from.Report(at, $"{component.GetType().Name}.{member.Name} must be filled, with a {member.Type.Name}");
    }

    /// <summary>Like every attribute, it replaces what a template or style has given the object.</summary>
    private void SetClips(SceneObject target, SetAttribute setting)
    {
        var clips = Values.Words(setting.Value).Select(ClipLibrary.Get).ToList();
        target.GetOrAdd<ClipPlayer>().Clips = clips;
        if (ContentErrors.AreCollected)
            references.Add(() => clips.ForEach(clip => CheckClip(clip, target, setting)));
    }

    private static void CheckClip(Clip clip, SceneObject target, SetAttribute setting)
    {
        foreach (var track in clip.Tracks)
            if (track.FindTarget(target) is null)
                setting.Report($"The clip '{clip.Name}' moves '{track.Field}' of '{track.Path}', and {target.Name} has no such target");
        foreach (var clipEvent in clip.Events)
            if (!target.Components.Any(component => component.Class.FindHandler(clipEvent.Call) is not null))
                setting.Report($"The clip '{clip.Name}' calls '{clipEvent.Call}', and {target.Name} has no such handler");
    }
}

/*
 * Reads and writes one float of a field or property through delegates that are built once per
 * member, so playback needs no reflection. On pairs these shared delegates with one owner. A write
 * through the resulting Number fetches the whole member, replaces the part and stores the member
 * back.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

internal sealed class AnimatableMember<TOwner, T> : AnimatableMember where TOwner : class
{
    private readonly FloatAccessor<T> part;
    private readonly Func<TOwner, T> get;
    private readonly Action<TOwner, T> set;

    public AnimatableMember(MemberInfo member, FloatAccessor<T> part)
    {
        this.part = part;
        if (member is PropertyInfo property)
        {
            // These delegates take the owner as their first argument, so one pair serves all
            // owners. The property must have both a getter and a setter.
            get = property.GetMethod!.CreateDelegate<Func<TOwner, T>>();
            set = property.SetMethod!.CreateDelegate<Action<TOwner, T>>();
            return;
        }
        var owner = Expression.Parameter(typeof(TOwner));
        var value = Expression.Parameter(typeof(T));
        var field = Expression.Field(owner, (FieldInfo)member);
        // A field has no accessor methods to bind, so lambdas are compiled for it.
        get = Expression.Lambda<Func<TOwner, T>>(field, owner).Compile();
        set = Expression.Lambda<Action<TOwner, T>>(Expression.Assign(field, value), owner, value).Compile();
    }

    public override AnimatableFloat On(object owner) => new Number(this, (TOwner)owner);

    private sealed class Number(AnimatableMember<TOwner, T> member, TOwner owner) : AnimatableFloat
    {
        public override float Value
        {
            get => member.part.Read(member.get(owner));
            set
            {
                // Once an engine object is destroyed, writes to it are dropped, while reads still
                // go through.
                if (owner is not EngineObject { Destroyed: true })
                    member.set(owner, member.part.Write(member.get(owner), value));
            }
        }
    }
}

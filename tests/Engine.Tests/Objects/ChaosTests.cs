/*
 * Lets components act on one another at random for 1000 frames, from inside their own hooks and
 * steps, and checks that the order of the hooks holds. Each Chaotic keeps flags of what has
 * happened to it and compares them with the rules in its hooks, between the frames and after the
 * host has gone. Broken rules are collected in faults and asserted at the end. The static fields
 * are shared by the test and its components, so each run resets them first.
 */
namespace Engine.Tests.Objects;

/// <summary>Hooks and step functions that change the tree at random: every component must still live by the rules.</summary>
public sealed class ChaosTests : HeadlessTest
{
    private static Random random = new(0);
    private static readonly List<Chaotic> all = [];
    private static readonly List<string> faults = [];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Hooks_keep_their_order_whatever_they_do(int seed)
    {
        random = new Random(seed);
        all.Clear();
        faults.Clear();
        for (int i = 0; i < 1000; i++)
        {
            Host.Frame();
            foreach (var one in all)
                one.CheckAtRest();
            // Random destruction could leave nothing to act on. The count is taken anew each time,
            // because a new component may switch itself or others off in its very first hooks.
            while (all.Count(one => one.IsActive) < 20)
                new SceneObject("more").Add<Chaotic>();
        }
        // The end can only be checked once the host is gone; the base class disposes it a second
        // time afterwards.
        Host.Dispose();
        foreach (var one in all)
            one.CheckAtEnd();
        Assert.Empty(faults);
        Assert.True(all.Count > 300);
    }

    private sealed class Chaotic : Component
    {
        private bool created, on, started, gone;
        private int lastFrame, openSteps;

        public Chaotic() => all.Add(this);

        public void CheckAtRest()
        {
            Expect(on == (IsActive && !Destroyed), "is on exactly while enabled");
            Expect(Destroyed || !Object.Destroyed, "goes with its object");
            Expect(Destroyed || !created || on == (Enabled && Object.ActiveInTree), "follows the switches");
            // Switching off the component alone may leave its steps running; only an inactive
            // object must have none.
            Expect(Destroyed || on || Object.ActiveInTree || openSteps == 0, "has no steps while inactive");
        }

        /// <summary>
        /// A component that was never created must not be told of its destruction either, hence
        /// gone == created.
        /// </summary>
        public void CheckAtEnd() => Expect(!on && openSteps == 0 && gone == created && Destroyed, "is gone");

        protected override void OnCreate()
        {
            Expect(!created && !gone, "is created once");
            created = true;
            Act();
        }

        protected override void OnEnable()
        {
            Expect(created && !on && !gone, "is enabled after its creation");
            on = true;
            Run(Steps());
            Act();
        }

        protected override void OnDisable()
        {
            Expect(on && !gone, "is disabled only while enabled");
            on = false;
            Act();
        }

        protected override void OnStart()
        {
            Expect(on && !started && !gone, "starts once, enabled");
            started = true;
            Act();
        }

        protected override void OnFrame()
        {
            Expect(on && started && !gone && lastFrame < Clock.Frame, "has one frame, started and enabled");
            lastFrame = Clock.Frame;
            Act();
        }

        protected override void OnDestroy()
        {
            Expect(created && !on && !gone, "is destroyed once, after it was disabled");
            gone = true;
            Act();
        }

        private IEnumerator<Wait> Steps()
        {
            openSteps++;
            try
            {
                while (true)
                {
                    yield return random.Next(3) switch { 0 => Wait.Frame, 1 => Wait.EndOfFrame, _ => Wait.Seconds(0.05) };
                    Expect(!gone && Object.ActiveInTree, "runs steps only while active");
                    Act();
                }
            }
            finally
            {
                // Runs as well when the steps are stopped from outside, so the count comes back to
                // 0 however they end, and even the cleanup may change the tree.
                openSteps--;
                Act();
            }
        }

        private void Act()
        {
            if (App.Quitting || random.Next(10) > 0)
                return;
            // Picks from the 60 newest, destroyed ones included: of 100 it takes an index from 40
            // to 99. The component itself is in the list since its constructor, so there is always
            // one to pick.
            var other = all[random.Next(Math.Max(0, all.Count - 60), all.Count)];
            var target = random.Next(2) == 0 ? Object : other.Object;
            switch (random.Next(11))
            {
                case 0: target.Destroy(); break;
                case 1: target.DestroyNow(); break;
                case 2: other.DestroyNow(); break;
                case 3 or 4: target.Active = !target.Active; break;
                case 5: other.Enabled = !other.Enabled; break;
                // An object can't go below its own descendant. When this guard or the one on the
                // number of copies fails, the default case adds a new object instead.
                case 6 when !target.IsWithin(Object): Object.SetParent(target, keepWorld: true); break;
                case 7: target.DetachChildren(); break;
                case 8 when all.Count < 3000: target.Copy(Object.Parent); break;
                case 9: other.StopAllSteps(); break;
                default: new SceneObject("new", target).Add<Chaotic>(); break;
            }
        }

        private void Expect(bool holds, string rule)
        {
            if (!holds && faults.Count < 10)
                faults.Add($"{Id} {Object.Name} in frame {Clock.Frame}: {rule}");
        }
    }
}

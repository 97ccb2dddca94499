/*
 * Checks how sequence, selector and negation nodes pass ticks to their children and combine the
 * answers, and how trees are cloned and loaded. Scripted children play one letter per tick and
 * count how often they were asked. The counts show whether a parent resumed at a waiting child or
 * began again with its first one.
 */
namespace Brask.Tests.BehaviourTrees;

public class BehaviourTreeTests
{
    /// <summary>Answers with one letter a tick: Success, Failure or Running.</summary>
    private sealed class ScriptedNode(string script) : IBehaviourTreeNode
    {
        public int Ticks { get; private set; }

        /// <summary>
        /// A tick beyond the last letter throws, so a parent that asks a child too often fails the
        /// test.
        /// </summary>
        public Status Tick(BehaviourTree tree) => Read(script[Ticks++]);

        /// <summary>
        /// The copy keeps the count and goes on at the letter that its source would read next.
        /// </summary>
        public IBehaviourTreeNode Clone() => new ScriptedNode(script) { Ticks = Ticks };
    }

    private static Status Read(char letter) => letter switch
    {
        'S' => Status.Success,
        'F' => Status.Failure,
        _ => Status.Running,
    };

    /// <summary>Each child's script, the tree's answers, and how often each child was asked.</summary>
    [Theory]
    [InlineData("&", "", "S", "")]
    [InlineData("&", "SS RS", "RS", "1 2")]
    [InlineData("&", "F S", "F", "1 0")]
    [InlineData("&", "SS FS", "FS", "2 2")]
    [InlineData("|", "", "S", "")]
    [InlineData("|", "S S", "S", "1 0")]
    [InlineData("|", "FF FF", "FF", "2 2")]
    [InlineData("|", "F RS", "RS", "1 2")]
    [InlineData("!", "", "F", "")]
    [InlineData("!", "SFR", "FSR", "3")]
    public void Parents_ask_their_children_in_order(string kind, string scripts, string answers, string asked)
    {
        IBehaviourTreeParentNode root = kind switch { "&" => new SequenceNode(), "|" => new SelectorNode(), _ => new NegationNode() };
        var children = scripts.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(script => new ScriptedNode(script)).ToList();
        children.ForEach(root.AddChild);
        var tree = new BehaviourTree();
        tree.SetRoot(root);

        // The ticks run while Assert.Equal walks the lazy sequence, so the counts are read only
        // afterwards. In "&" with "SS RS" the second tick goes straight to the running child,
        // which gives "1 2"; after the failure in "SS FS" it starts over, which gives "2 2".
        Assert.Equal(answers.Select(Read), answers.Select(_ => tree.Tick()));
        Assert.Equal(asked, string.Join(" ", children.Select(child => child.Ticks)));
        Assert.Equal(answers.Length, tree.TickCount);
    }

    [Fact]
    public void A_clone_resumes_where_its_source_waits()
    {
        var source = new SequenceNode();
        source.AddChild(new ScriptedNode("S"));
        source.AddChild(new ScriptedNode("RS"));
        var tree = new BehaviourTree();
        tree.SetRoot(source);
        tree.Tick();

        // The first child has used up its single letter, so the clone can succeed only by going on
        // at the second child and reading its S.
        Assert.Equal(Status.Success, tree.Clone().Tick());
    }

    [Fact]
    public void A_negation_takes_the_child_added_last()
    {
        var negation = new NegationNode();
        negation.AddChild(new StatusNode { status = Status.Success });
        negation.AddChild(new StatusNode { status = Status.Failure });

        // The Failure added last is turned into Success; had the first child been kept, the answer
        // would be Failure.
        Assert.Equal(Status.Success, negation.Tick(new BehaviourTree()));
    }

    [Fact]
    public void The_loader_reads_each_tree_once_and_hands_out_clones()
    {
        var loader = new BehaviourTreeLoader(new SimBehaviourTreeSkillParser());
        loader.LoadTree("self", "a");
        // The name "a" is already taken, so this text has no effect and the tree printed below
        // still targets Self.
        loader.LoadTree("target", "a");

        var tree = loader.GetTree("a", true)!;

        Assert.Equal("-[SimFindTargetAgentNode] target=Self, mode=LowestHP\n", BehaviourTree.FormatTreeToString(tree.Root!));
        Assert.NotSame(tree.Root, loader.GetTree("a", true)!.Root);
        Assert.Null(loader.GetTree("b", true));
    }
}

using Zenthal.Core;
using Zenthal.Pipeline;
using Zenthal.Pipeline.Specialized;

namespace Marivos.Tests;

public sealed class PipelineTests
{
    [Fact]
    public void Shown_things_with_a_mesh_go_through_all_steps_and_get_the_collider_that_fits()
    {
        using var rig = new CanvasRig();
        Vector3[] cube = [.. Enumerable.Range(0, 8).Select(i => new Vector3(i & 1, i >> 1 & 1, i >> 2) * 2)];
        Image crate = Thing(new Mesh("", cube, [.. "021123456576014154263673042246135375".Select(corner => corner - '0')]));
        Image wedge = Thing(new Mesh("", cube[..3].Append(cube[4]).ToList(), [0, 2, 1, 0, 1, 3, 0, 3, 2, 1, 2, 3]));
        Box root = rig.Show(new Box { Children = [crate, new Image(), wedge, new Box { Active = false, Children = [new MeshFilter()] }] });
        var start = new SceneObjectCollector(root);
        var end = new PipelineEnd<Node?>();
        var graph = new PipelineGraph();
        PipelineWorker<Node?, Node?>[] steps =
        [
            new FilterByComponent<Collider>(),
            new FilterByComponent<Image>(),
            new AddCollider(),
            new SetLayer(nameof(Pass.Floor)),
            new AddComponent<MeshRenderer>(),
        ];
        steps
            .Aggregate<PipelineWorker<Node?, Node?>, PipelineBase<Node?>>(
                start,
                (before, step) =>
                {
                    before.AddFollowupStep(step);
                    before.AddFollowupStep(step);
                    return step;
                }
            )
            .AddFollowupStep(end);
        Array.ForEach<IPipelineNode>([end, .. steps, start], graph.AddNode);
        graph.Initialize();
        Assert.True(graph.DoWork(0) && end.Collected is []);
        Assert.False(graph.DoWork(60_000));
        rig.Run(0.1f);
        Assert.Equal([crate, wedge], end.Collected);
        Assert.True(crate.Children is [MeshFilter, BoxCollider { center.X: 1, size.Z: 2 }, MeshRenderer] && crate.Pass == Pass.Floor);
        Assert.True(wedge.Children is [MeshFilter, MeshCollider { convex: true }, MeshRenderer]);
        Assert.Throws<ArgumentException>(new SetLayer("Attic").Initialize);

        static Image Thing(Mesh mesh) => new() { Children = [new MeshFilter { sharedMesh = mesh }, new BoxCollider(), new BoxCollider()] };
    }

    [Fact]
    public void Materials_are_found_by_name_when_the_pipeline_begins_and_go_only_to_what_has_a_renderer()
    {
        using var rig = new CanvasRig();
        var step = new SetMaterial("teak", "no such wood");
        var renderer = new MeshRenderer();
        var bare = new Node();
        Picture teak = rig.Get<Pictures>().Add("teak", new Painting(Vector2.Zero, Vector2.One, 1, (_, _) => Colour.White));
        step.Initialize();
        Array.ForEach([null, bare, new Node { Children = [renderer] }], step.WorkOnItem);
        Assert.Equal([teak, null], renderer.sharedMaterials);
        Assert.Empty(bare.Children);
        new SetMaterial(teak).WorkOnItem(renderer);
        Assert.Equal([teak], renderer.sharedMaterials);
    }

    [Fact]
    public void The_last_stage_takes_the_place_of_one_that_leaves_and_a_fault_stops_the_rest()
    {
        using var rig = new CanvasRig();
        var graph = new PipelineGraph();
        var first = new SceneObjectCollector(rig.Show(new Box { Children = [new Box()] }));
        var second = new SceneObjectCollector(rig.Get<Stage>().Canvas);
        Array.ForEach<IPipelineNode>([first, second, new SetLayer("")], graph.AddNode);
        graph.RemoveNode(first);
        Assert.Equal("The layer name cannot be null or empty.", Assert.Throws<ArgumentException>(graph.Initialize).Message);
        Assert.Equal((0, 0), (first.AmountLeft, second.AmountLeft));
    }
}

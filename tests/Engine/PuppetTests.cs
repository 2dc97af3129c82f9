using System.Runtime.CompilerServices;
using Zenthal.Animation;

namespace Marivos.Tests;

public sealed class PuppetTests : IDisposable
{
    private static readonly MotionNames Moves = new(
        Motion.Read(
            """
            motion idle 2
            motion walk 0.7 walk
            motion strike 1
            event 0 lifts
            event 50 hits
            motion reach 1
            handL.out .3
            handL.up .1
            """
        ),
        [("blow", "strike")]
    );

    private static readonly Aspect FromBehind = new(Back: true, Mirrored: false);

    private readonly HeadlessRobot _robot = new(HeadlessRobot.Bare() with { Screen = new NoScreen { AtlasSize = 1024 } });
    private readonly Puppet _puppet = new() { Figure = new Doll("doll") };
    private readonly List<string> _heard = [];

    public PuppetTests()
    {
        _puppet.Completed += name => _heard.Add($"end of {name}");
        _puppet.Happened += _heard.Add;
        _robot.Get<Stage>().World.Add(_puppet);
    }

    public void Dispose() => _robot.Dispose();

    [Theory]
    [InlineData(true, 1, 1.6f, "lifts, hits, end of back_blow, lifts, hits")]
    [InlineData(false, 1, 3, "lifts, hits, end of back_blow")]
    [InlineData(true, 0.5f, 1.6f, "lifts, hits")]
    [InlineData(true, 22, 0.1f, "lifts, hits, end of back_blow, lifts, hits, end of back_blow, lifts")]
    [InlineData(true, 0, 2, "")]
    public void A_hidden_puppet_tells_each_event_and_each_end_once(bool loop, float speed, float seconds, string heard)
    {
        _puppet.Active = false;
        _puppet.Speed = speed;
        _puppet.Play("back_blow", loop);
        for (int i = 0; i < MathF.Round(seconds * 10); i++)
            _robot.Game.Step(default, 0.1f);
        Assert.Equal(heard, string.Join(", ", _heard));
    }

    [Fact]
    public void A_refused_callback_is_explained_and_one_without_a_movement_hears_any()
    {
        _robot.Get<Log>().Written += line => _heard.Add(line.Text);
        AnimationClip reach = _puppet.Clip("reach")!;
        Action call = () => _heard.Add("called");
        reach.UnbindCallback(_puppet, 0, call);
        reach.BindCallback(_puppet, float.NaN, call);
        _puppet.AddClipEndCallback(1, "reach", call);
        _puppet.AddEndEvent("dance", call);
        Assert.True(reach.events is [] && _robot.Get<Log>().TakeErrors() is [_]);
        OstrelObjectUtil.GetOrAddComponent<AnimationEventReceiver>(_puppet).RegisterTimelineCallback(1, call);
        reach.AddEventIfNotExists(AnimationClipExtensions.OnTimelineEventRaisedMethodName, 1, 0.5f);
        _puppet.Play("reach");
        _puppet.Update(0.6f);
        Assert.Equal(
            [
                "Trying to unregister callback for game object without AnimationEventReceiver component",
                "Trying to register callback for position outside of clip timeline",
                "Clip with name reach not found in layer with index 1",
                "Failed to get animation clip for Animator component",
                "dance,该动画未找到! (there is no such clip)",
                "called",
            ],
            _heard
        );
    }

    [Fact]
    public void Callbacks_belong_to_their_movement_and_its_event_goes_with_the_last()
    {
        List<string> heard = [];
        Action first = () => heard.Add("first");
        Action second = () => heard.Add("second");
        _puppet.AddEndEvent("reach", () => heard.Add("end"));
        _puppet.AddStartEvent("strike", () => heard.Add("another"));
        _puppet.AddClipStartCallback("reach", first);
        _puppet.AddClipStartCallback("reach", second);
        _puppet.AddClipCallback("reach", 1.01f, first);
        _puppet.Play("reach");
        _puppet.Update(1.5f);
        _puppet.RemoveClipStartCallback(0, "reach", first);
        _puppet.Update(1);
        Assert.Equal("first second end first second end second", string.Join(' ', heard));
        _puppet.RemoveClipStartCallback(0, "reach", second);
        Assert.Equal(1, _puppet.Clip("reach")!.events.Single().time);
    }

    [Fact]
    public void What_is_queued_follows_in_turn_until_something_else_is_played()
    {
        _puppet.Play("reach");
        _puppet.Queue("walk", loop: false);
        _puppet.Queue("idle");
        Assert.False(_puppet.Play("fly"));
        _robot.Run(2);
        Assert.Equal(["end of reach", "end of walk"], _heard);
        Assert.Equal("idle", _puppet.Playing);

        _puppet.Queue("walk");
        _puppet.Play("reach", loop: false);
        _robot.Run(2);
        Assert.Equal("reach", _puppet.Playing);
        _puppet.Queue("walk");
        Assert.Equal("walk", _puppet.Playing);
    }

    [Fact]
    public void Whoever_hears_an_event_may_play_something_else()
    {
        _puppet.Happened += _ => _puppet.Play("reach", loop: false);
        _puppet.Play("strike");
        _puppet.Update(5);
        Assert.Equal(["lifts"], _heard);
        Assert.Equal(0, _puppet.Time);
    }

    [Fact]
    public void Another_figure_goes_on_with_the_movement()
    {
        _puppet.Play("strike");
        _robot.Run(0.7f);
        _puppet.Figure = new Doll("other");
        _robot.Run(0.6f);
        Assert.Equal(["lifts", "hits", "end of strike", "lifts"], _heard);
    }

    [Theory]
    [InlineData(Bearing.RightDown, 0.35f, -0.22f)]
    [InlineData(Bearing.LeftDown, -0.85f, -0.53f)]
    [InlineData(Bearing.RightUp, 1.7f, 1.06f)]
    [InlineData(Bearing.LeftUp, -1, 0)]
    public void A_foot_stays_where_it_was_put_down(Bearing bearing, float right, float up)
    {
        const int Frames = 240;
        var foot = new Node();
        var step = new Vector2(right, up) / 120;
        _puppet.Add(foot);
        _puppet.Stick(foot, Bone.FootL);
        _puppet.Play("walk", bearing);
        _robot.Get<Camera>().Size = 18;
        int planted = 0;
        for (int frame = -60; frame < Frames; frame++)
        {
            Vector2 before = foot.WorldPlace;
            _puppet.Place += step;
            Show(1 / 120f);
            planted += frame >= 0 && Vector2.Distance(before, foot.WorldPlace) < step.Length() * 0.2f ? 1 : 0;
        }
        Assert.InRange(planted, Frames * 0.15, Frames * 0.65);
    }

    [Fact]
    public void A_stuck_node_glides_with_the_hand_into_a_new_movement_and_is_mirrored_with_it()
    {
        var held = new Node();
        _robot.Get<Stage>().World.Add(held);
        _puppet.Stick(held, "panzi");
        Show(0.02f);
        float hanging = held.Y;
        _puppet.Play("reach");
        Show(0.05f);
        float halfway = held.Y;
        Show(0.1f);
        Show(0.1f);
        Assert.InRange(halfway, hanging + 0.03f, held.Y - 0.03f);

        float across = held.X;
        _puppet.Mirrored = true;
        Show(0.001f);
        Assert.Equal(-across, held.X, 0.001f);
        Assert.True(MathF.Abs(across) > 0.15f);
    }

    [Fact]
    public void Nobody_appears_limb_by_limb_or_vanishes_while_new_clothes_are_baked()
    {
        using ManualResetEventSlim first = new();
        using ManualResetEventSlim second = new();
        _puppet.CastsShadow = false;
        _puppet.Figure = new Doll("slow", first);
        Show(0);
        int nobody = _robot.Frame.Sprites.Length;
        ShowUntil(() => Baked("slow", BodyPart.Head) && Baked("slow", BodyPart.Torso));
        Assert.Equal(nobody, _robot.Frame.Sprites.Length);
        first.Set();
        ShowUntil(() => _robot.Frame.Sprites.Length > nobody);
        Assert.InRange(_robot.Frame.Sprites.Length - nobody, 12, 13);

        _puppet.Figure = new Doll("slower", second);
        _puppet.Play("back_idle");
        Show(0);
        second.Set();
        Assert.InRange(_robot.Frame.Sprites.Length - nobody, 12, 13);
        ShowUntil(() => !_robot.Get<Pictures>().Busy);

        bool Baked(string doll, BodyPart part) =>
            _robot.Get<Pictures>().Known.Any(one => one.Ready && one.Name.StartsWith($"{doll} {part} "));
    }

    [Fact]
    public void Who_turns_round_does_not_let_go_of_a_balloon_that_is_still_baked_from_behind()
    {
        using ManualResetEventSlim oven = new();
        _puppet.Figure = new Doll("kid") { HeldFromBehind = new Dot(oven) };
        Show(0);
        ShowUntil(() => !_robot.Get<Pictures>().Busy);
        int withBalloon = _robot.Frame.Sprites.Length;

        _puppet.Play("back_idle");
        ShowUntil(() => _robot.Get<Pictures>().Awaited == 1);
        Assert.Equal((withBalloon, 0), (_robot.Frame.Sprites.Length, _robot.Get<Pictures>().Gaps));
        oven.Set();
        ShowUntil(() => !_robot.Get<Pictures>().Busy);
    }

    [Fact]
    public void The_first_frame_of_a_scene_has_people_with_all_that_belongs_to_them()
    {
        _robot.Get<Pictures>().Cut();
        Show(0);
        int first = _robot.Frame.Sprites.Length;
        ShowUntil(() => !_robot.Get<Pictures>().Busy);
        Assert.Equal(_robot.Frame.Sprites.Length, first);
    }

    [Theory]
    [InlineData("motion nod 0")]
    [InlineData("motion nod 1 fly")]
    [InlineData("head.lean 3")]
    [InlineData("motion nod 1\ntail.lean 3")]
    [InlineData("motion nod 1\nhead.lean 50:1 20:2")]
    [InlineData("motion nod 1\nhead 3")]
    public void A_wrong_line_of_a_movement_is_named(string text) =>
        Assert.Contains(text.Split('\n')[^1], Assert.Throws<FormatException>(() => Motion.Read(text)).Message);

    private void Show(float seconds)
    {
        _robot.Game.Step(default, seconds);
        _robot.Draw();
    }

    private void ShowUntil(Func<bool> reached, [CallerArgumentExpression(nameof(reached))] string what = "")
    {
        Show(0);
        Patience.Until(reached, () => Show(0), what);
    }

    /// <param name="gate">Its last part is not baked before this opens.</param>
    private sealed class Doll(string name, ManualResetEventSlim? gate = null) : Figure
    {
        public override string Name => name;
        public override Physique Physique { get; } = new();
        public override MotionNames MotionNames => Moves;
        public override bool Shorts => false;
        public override string? Held => HeldFromBehind == null ? null : "balloon";

        public Recipe? HeldFromBehind { get; init; }

        public override Figure Variant(int number, Attire attire) => this;

        public override Recipe Part(BodyPart part, Aspect aspect) => new Dot(part == BodyPart.ShinR ? gate : null);

        public override Recipe Prop(string name, Aspect aspect) => aspect == FromBehind ? HeldFromBehind! : new Dot(null);

        public override Recipe Shadow(bool seated) => new Dot(null);
    }

    private sealed class Dot(ManualResetEventSlim? gate) : Recipe
    {
        public override Bitmap Bake()
        {
            gate?.Wait(Patience.Longest);
            return new Bitmap(2, 2) { Density = 20 };
        }
    }
}

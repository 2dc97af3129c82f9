namespace Marivos;

public enum QuestionnaireOption
{
    A = 1,
    B = 2,
    C = 4,
    D = 8,
}

/// <summary>The back key does nothing here: a slip would throw away all the answers.</summary>
public sealed class QuestionnaireUIExecutor() : DialogExecutor(EUILayer.center, typeof(QuestionnairePanel), late: true)
{
    public override string AddressableSyncPath => UICommon.AddressableSyncQuestionnairePath;
}

/// <summary>The captain's questions as a chat. Whoever leaves before the last one begins anew.</summary>
public sealed class QuestionnairePanel : CommonPopUpPanel
{
    public const float REPLY_ANIM_DUA = 0.3f;
    public const float DIALOG_ANIM_DUA = 0.3f;
    public const float Option_Btn_Show_Dua = 0.3f;

    private const float ScrollSeconds = 0.2f;
    private const float SettleSeconds = 0.1f;
    private const float SecondsToNextQuestion = 0.8f;
    private const float SecondsToFarewell = 1.5f;

    /// <summary>By the number of the question, from 1.</summary>
    private readonly Dictionary<int, int> _answerDic = [];

    public required Button closeBtn { get; init; }
    public required ScrollRect scrollRect { get; init; }
    public required Func<QuestionnaireQuestion> questionObj { get; init; }
    public required Func<QuestionnaireAnswer> answerObj { get; init; }

    /// <summary>In the order of <see cref="QuestionnaireOption"/>.</summary>
    public required IReadOnlyList<SlabButton> OptionBtns { get; init; }

    private MissionManager Missions => field ??= Get<MissionManager>();
    private List<QuestionnaireConfig> Questions => Get<AssetsManager>().QuestionnaireConfigs;
    private QuestionnaireConfig Question => Questions[_answerDic.Count];

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        foreach ((int place, SlabButton button) in OptionBtns.Index())
        {
            button.Active = false;
            button.OnClick(() => SelectAnswer(place));
        }
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        ShowAnim();
        Get<TrackManager>().ClickSurvey();
        ShowQuestion();
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (!GameEnds)
            Missions.NotifiRefreshUI();
    }

    private void ShowQuestion()
    {
        QuestionnaireQuestion bubble = questionObj();
        scrollRect.content.Add(bubble);
        bubble.Show(_answerDic.Count, Questions.Count, Question.DesText);
        BringIn(bubble, new Vector2(-bubble.Width / 2, 0), DIALOG_ANIM_DUA).Then(ShowOptionBtns);
    }

    private void ShowOptionBtns()
    {
        foreach ((int place, SlabButton button) in OptionBtns.Index())
        {
            string? option = Question.Options.ElementAtOrDefault(place);
            Sequence turn = Animate();
            if (button.Active)
                turn.Append(Option_Btn_Show_Dua, button.Scaling(1, 0), Ease.InBack);
            else
                turn.Interval(_answerDic.Count == 0 ? 0 : Option_Btn_Show_Dua);
            turn.Call(() => Offer(button, option));
            turn.Append(Option_Btn_Show_Dua, button.Scaling(0, 1), Ease.OutBack);
        }
    }

    private static void Offer(SlabButton button, string? option)
    {
        button.Active = option != null;
        button.Scale = 0;
        button.Caption.Compose(null, () => option == null ? "" : I18n.GetText(option));
        button.Tone = Theme.Green;
        button.CatchesTaps = true;
    }

    private void SelectAnswer(int place)
    {
        foreach (SlabButton button in OptionBtns)
        {
            button.CatchesTaps = false;
            button.Tone = button == OptionBtns[place] ? Theme.Yellow : Theme.Grey;
        }
        string answerKey = Question.Options[place];
        _answerDic.Add(_answerDic.Count + 1, (int)Enum.GetValues<QuestionnaireOption>()[place]);
        if (_answerDic.Count == Questions.Count)
            Submit();
        ShowAnswer(answerKey);
    }

    private void Submit()
    {
        Missions.QuestionnaireComplete();
        Get<TrackManager>().SubmitSurvey(System.Text.Json.JsonSerializer.Serialize(_answerDic));
    }

    private void ShowAnswer(string answerKey)
    {
        QuestionnaireAnswer bubble = answerObj();
        scrollRect.content.Add(bubble);
        bubble.Show(answerKey);
        Sequence reply = BringIn(bubble, new Vector2(0, -2 * bubble.Height), REPLY_ANIM_DUA);
        if (Missions.IsQuestionnaireComplete())
            reply.Interval(SecondsToFarewell).Then(ClosePanel);
        else
            reply.Interval(SecondsToNextQuestion).Then(ShowQuestion);
    }

    /// <summary>The list makes room at its foot, and the bubble slides into it.</summary>
    private Sequence BringIn(ChatBubble bubble, Vector2 from, float seconds)
    {
        bubble.Body.Alpha = 0;
        scrollRect.content.Arrange();
        scrollRect.StopMovement();
        Sequence entrance = Animate();
        float above = scrollRect.verticalNormalizedPosition;
        if (scrollRect.vScrollingNeeded)
            entrance.Append(ScrollSeconds, Movements.Counting(above, 0, now => scrollRect.verticalNormalizedPosition = now), Ease.OutQuart);
        return entrance
            .Append(seconds, share => bubble.Body.Place = from * (1 - share), Ease.OutQuad)
            .Join(seconds, bubble.Body.Fading(0, 1))
            .Interval(SettleSeconds);
    }
}

/// <summary>A line of the chat. The list gives it its place; only its body moves.</summary>
public abstract class ChatBubble : Box
{
    public required Box Body { get; init; }

    /// <summary>Grows by what the text needs beyond the room that was planned for it.</summary>
    protected void MakeRoom(Label text, float planned) => Height += MathF.Max(0, text.Height - planned);
}

public sealed class QuestionnaireQuestion : ChatBubble
{
    public const float DefaultTextH = 44;

    public required Label numText { get; init; }
    public required Label questionText { get; init; }

    public void Show(int index, int total, string questionKey)
    {
        numText.Compose(() => $"{I18n.GetText(R.Strings.Survey_des_problem)} {index + 1}/{total}");
        questionText.Key = questionKey;
        MakeRoom(questionText, DefaultTextH);
    }
}

public sealed class QuestionnaireAnswer : ChatBubble
{
    public const float DefaultTextH = 44;

    public required Label answerText { get; init; }

    public void Show(string answerKey)
    {
        answerText.Key = answerKey;
        MakeRoom(answerText, DefaultTextH);
    }
}

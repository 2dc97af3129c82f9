namespace Marivos;

/// <summary>Every language under its own name, so that whoever is lost in a strange one finds the way back.</summary>
public sealed class LanguageView : CommonPopUpView
{
    private Action<int>? _setLanguage;

    public required Button closeViewBtn { get; init; }

    /// <summary>The title of the dialog below, which may be wider than this one's and would show at its ends.</summary>
    public required Box TitleBelow { get; init; }

    /// <summary>In the order of <see cref="UICommon.LanguageExtends"/>.</summary>
    public required IReadOnlyList<LanguageItem> Items { get; init; }

    /// <param name="action">Is told the place in the list.</param>
    /// <param name="languageIndex">The flag of the present language.</param>
    public void Init(Action<int> action, int languageIndex)
    {
        if (_setLanguage == null)
            BindButtons();
        _setLanguage = action;
        Mark(languageIndex);
        TitleBelow.Active = false;
        ShowAnim();
    }

    public void SetLanguage(int index)
    {
        _setLanguage?.Invoke(index);
        Mark(UICommon.LanguageExtends[index]);
    }

    public void CloseView()
    {
        Active = false;
        TitleBelow.Active = true;
    }

    private void BindButtons()
    {
        closeViewBtn.OnClick(CloseView);
        foreach ((int index, LanguageItem item) in Items.Index())
            item.Card.OnClick(() => SetLanguage(index));
    }

    private void Mark(int flag)
    {
        foreach ((int index, LanguageItem item) in Items.Index())
            item.SetButtonImage(UICommon.LanguageExtends[index] == flag);
    }
}

public sealed class LanguageItem : Box
{
    public required CardButton Card { get; init; }
    public required Label _tmpText { get; init; }
    public required Box SetImage { get; init; }
    public required Box NoImage { get; init; }

    public void SetLanguage(string language) => _tmpText.Text = language;

    public void SetButtonImage(bool isSelect)
    {
        Card.Chosen = isSelect;
        SetImage.Active = isSelect;
        NoImage.Active = !isSelect;
    }
}

namespace Marivos;

/// <summary>The second page of the sign-in: where the place is, and for a server who may use it.</summary>
public sealed class AccountForm : Box, IUpdate
{
    public required TextInput addressInput { get; init; }
    public TextInput? userInput { get; init; }
    public TextInput? passwordInput { get; init; }
    public required Button backBtn { get; init; }
    public required Button signInBtn { get; init; }

    /// <summary>Says what to know, or what went wrong.</summary>
    public required Label noteText { get; init; }
    public required Label faultText { get; init; }

    public PlaceForm Filled => new(addressInput.Text.Trim(), userInput?.Text.Trim() ?? "", passwordInput?.Text ?? "");

    private TextInput[] Fields => field ??= [.. new[] { addressInput, userInput, passwordInput }.OfType<TextInput>()];
    private Pointer Pointer => field ??= Get<Pointer>();

    /// <summary>The keyboard goes to the first field that is left to fill.</summary>
    public void Show(string address, string user, Action submit)
    {
        Active = true;
        addressInput.Text = address;
        userInput?.Text = user;
        ForgetPassword();
        ShowFault(null);
        signInBtn.RemoveAllListeners();
        signInBtn.OnClick(submit);
        foreach (TextInput input in Fields)
        {
            input.onSubmit = _ => FocusOrSubmit(submit);
            input.onValueChanged = _ => ShowFault(null);
        }
        (FirstEmpty() ?? addressInput).Focus();
    }

    public void ForgetPassword() => passwordInput?.Text = "";

    public void Update(float deltaTime)
    {
        if (Shown && Pointer.Keys.HasFlag(Key.Tab))
            FocusOn(Fields[(Array.FindIndex(Fields, input => input.Focused) + 1) % Fields.Length]);
    }

    /// <summary>A password can't be read to be mended, so typing replaces it.</summary>
    public void Refuse(string? whyId)
    {
        ShowFault(whyId);
        if (whyId != R.Strings.Setting_fault_refused || passwordInput == null)
            return;
        FocusOn(passwordInput);
        passwordInput.SelectAll();
    }

    private void ShowFault(string? textId)
    {
        noteText.Active = textId == null;
        faultText.Active = textId != null;
        faultText.Key = textId;
    }

    private TextInput? FirstEmpty() => Fields.FirstOrDefault(input => input.Text == "");

    private void FocusOrSubmit(Action submit)
    {
        if (FirstEmpty() is { } empty)
            FocusSoon(empty);
        else
            submit();
    }

    // Not in this frame, whose Enter would end the editing there too.
    private async void FocusSoon(TextInput input)
    {
        await this.EndOfFrame();
        input.Focus();
    }

    private void FocusOn(TextInput chosen)
    {
        foreach (TextInput input in Fields)
            input.Unfocus();
        chosen.Focus();
    }
}

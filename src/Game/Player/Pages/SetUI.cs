namespace Yunfan.Game;

public class SetUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_close, btn_Switch, btn_Exit;
    public HeadCtrlNew HeadFrame;
    public Label Name, ID, strength;
    public Toggle music, voice, savePower;
}

/// <summary>Music, sounds, another account, and the way out.</summary>
public class SetUI : UIPageRelateView<SetUIView>
{
    const int SavingFrameRate = 30;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_close);
        view.btn_Switch.onClick = () =>
        {
            UIManager.Instance.ClosePage(ID);
            AccountSystem.Instance.Logout(true);
        };
        view.btn_Exit.onClick = App.Quit;
        view.HeadFrame.SetMine();
        view.Name.Text = UserDataModel.Instance.userName;
        view.ID.Text = $"ID:{UserDataModel.Instance.UID}";
        view.strength.Text = PersonModel.Instance.GetTeamPower.ToString();
        Bind(view.music, PrefsType.BgMusic, AudioManager.Instance.SetBGMusicVolume);
        Bind(view.voice, PrefsType.Voice, AudioManager.Instance.SetSoundEffectVolume);
        // Fewer pictures a second, for this run only.
        view.savePower.Show(App.TargetFrameRate == SavingFrameRate);
        view.savePower.ValueChanged = on => App.TargetFrameRate = on ? SavingFrameRate : GetTargetFrameRate();
    }

    /// <summary>On until the player has switched it off, on this device and for all accounts.</summary>
    static void Bind(Toggle toggle, PrefsType setting, Action<float> setVolume)
    {
        toggle.Show(PrefsManager.Instance.GetInt(setting) != 0);
        toggle.ValueChanged = on =>
        {
            PrefsManager.Instance.SaveInt(setting, on ? 1 : 0);
            setVolume(on ? 1 : 0);
        };
    }
}

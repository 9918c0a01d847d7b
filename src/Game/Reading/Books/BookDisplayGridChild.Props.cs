// What pays in place of keys: the coupon or pass that the player chooses, and a pass that is running for the book.
public partial class BookDisplayGridChild
{
    private const int KeyCouponProp = 2, KeyPassProp = 4;

    private bool _haveKeyCoupon, _haveKeyPass;
    private MyEnum _usePropType;

    // Once set, these stay for the panel's life.
    private bool _isDayPass, _isKeyPass;

    public enum MyEnum
    {
        KeyPass,
        KeyCoupon,
    }

    private bool IsPassRunning => _isDayPass || _isKeyPass;

    private MyEnum FirstOffer => _haveKeyPass ? MyEnum.KeyPass : MyEnum.KeyCoupon;

    /// <summary>Shows the book's running pass, with the pictures that fit the chapter.</summary>
    public void DayPass2(int bookId)
    {
        ShowPass(bookId, offersKeyPass: _haveKeyPass && _needKey);
        PlayButton2.Sprite = Picture(IsPlayable ? "Reward/act_btn_default" : "Reward/act_btn_dis");
        PlayButton3.Sprite = Picture(IsPlayable ? PlayablePicture : UnplayablePicture);
        Introduce.ActiveSelf = IsPlayable;
    }

    /// <summary>Shows the book's running pass, and offers none.</summary>
    public void DayPass(int bookId) => ShowPass(bookId, offersKeyPass: false);

    public void UpdateCountdown(int bookId, string _time) => TimeText.Text = Btn3Text.Text = _time;

    /// <summary>Shows the countdown that the scripts have stored for the book.</summary>
    public void UpdateCountdown2()
    {
        if (LuaHelper.DayPassDic.GetValueOrDefault(mBookId) is { Length: > 0 } countdown)
            UpdateCountdown(mBookId, countdown);
    }

    private static PropInfoItem? FirstOf(PropInfo? props) => props?.discount_list?.FirstOrDefault();

    private static void ClearPropChoice() => User.SetLuckyPropItem(false, 0, null);

    private void LookUpPass(int bookId)
    {
        if (!LuaHelper.DayPassTypeDic.TryGetValue(bookId, out var type))
            return;

        _isKeyPass |= type == "key_pass";
        _isDayPass |= type != "key_pass";
    }

    private void ShowPass(int bookId, bool offersKeyPass)
    {
        LookUpPass(bookId);
        var isShown = IsPassRunning && !GetFreeKeyStatus();
        DayPassBg.ActiveSelf = isShown;
        PlayButton2.SceneObject.ActiveSelf = isShown && _isDayPass;
        if (isShown)
        {
            NeedKey.ActiveSelf = false;
            PlayButton3.SceneObject.ActiveSelf = _isKeyPass || offersKeyPass;
            Btn3Img.ActiveSelf = !_isKeyPass;
            Btn3Text.SceneObject.ActiveSelf = _isKeyPass;
        }
        else if (!offersKeyPass)
        {
            PlayButton3.SceneObject.ActiveSelf = false;
        }
    }

    /// <summary>Goes round: key pass, coupon, keys; what the player lacks is left out.</summary>
    private void ChooseNextProp()
    {
        if (!User.is_use_prop)
            (_usePropType, User.is_use_prop) = (FirstOffer, true);
        else if (_usePropType == MyEnum.KeyPass && _haveKeyCoupon && _needKey)
            _usePropType = MyEnum.KeyCoupon;
        else
            User.is_use_prop = false;
        RefreshProps(record: true);
    }

    private void OnPropChosen(Notification? _) => RefreshProps(record: false);

    /// <param name="record">Also tells the player's data what is chosen, whose message leads here again.</param>
    private void RefreshProps(bool record)
    {
        if (!(_haveKeyCoupon || _haveKeyPass) || IsPassRunning || !IsPlayable || mIsLock || GetFreeKeyStatus())
        {
            HidePropButtons();
            if (record && !mIsComplete && !mIsLock)
                User.is_use_prop = false;
            return;
        }

        var usesCoupon = User.is_use_prop && _usePropType == MyEnum.KeyCoupon;
        var usesPass = User.is_use_prop && _usePropType == MyEnum.KeyPass;
        btnKeyProp.ActiveSelf = _needKey;
        btnKeyProp2.ActiveSelf = _resetNeedKey;
        objKeyPropDeleteLine.ActiveSelf = usesCoupon;
        objKeyPropDeleteLine2.ActiveSelf = User.is_use_prop;
        PlayButton3.SceneObject.ActiveSelf = usesPass && _needKey;
        propImage.Sprite = propImage2.Sprite = Picture(
            usesCoupon ? "PakageForm/Props_icon_Key Coupon_1" : usesPass ? "PakageForm/act_keypass_icon" : "PakageForm/com_icon_kyes1");
        if (!record)
            return;

        if (!User.is_use_prop)
            ClearPropChoice();
        else if (usesCoupon && _haveKeyCoupon)
            User.SetLuckyPropItem(true, KeyCouponProp, FirstOf(User.userPropInfo_Key));
        else if (usesPass && _haveKeyPass)
            User.SetLuckyPropItem(true, KeyPassProp, FirstOf(User.userPropInfo_KeyPass));
    }

    private void HidePropButtons()
    {
        btnKeyProp.ActiveSelf = false;
        btnKeyProp2.ActiveSelf = false;
    }
}
